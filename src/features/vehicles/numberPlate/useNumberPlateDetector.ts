/*
 * Leads a photo from the picker to the recognition service, and the plate from there to the
 * caller. Normally a selected photo runs straight through to `onResult`; in debug mode the photo
 * and the result wait in state for a press. A newer detection or a cleared photo makes a running
 * one obsolete.
 */
import { useState } from 'react';
import { ENABLE_NUMBER_PLATE_DETECTOR_DEBUG } from '@/config/constants';
import { Messages } from '@/config/Messages';
import { showTimeoutAlert, type TimeoutAlertParams } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { isCancellation, useImagePicker, type PhotoInfo } from '@/ui/photo/useImagePicker';
import { useLatestRequest } from '@/ui/useLatestRequest';
import { recognizeNumberPlate, type PlateRecognitionResult } from './recognizeNumberPlate';

/** In debug mode, the photo is sent and its result is used only after a press on a button. */
const DEBUG_MODE = ENABLE_NUMBER_PLATE_DETECTOR_DEBUG;

/**
 * Reads a number plate from a photo. `onResult` is called with the plate, or with an empty string if none
 * was recognised.
 */
export function useNumberPlateDetector(onResult: (plate: string) => void) {
  const dispatch = useAppDispatch();
  const [selectedPhotoUri, setSelectedPhotoUri] = useState<string>();
  const [photoInfo, setPhotoInfo] = useState<PhotoInfo>();
  const [predictionResult, setPredictionResult] = useState<PlateRecognitionResult>();
  const [isDetecting, setIsDetecting] = useState(false);
  const startDetection = useLatestRequest();
  const showToast = (type: TimeoutAlertParams['type'], message: string) =>
    dispatch(showTimeoutAlert({ type, message }));

  // A newly selected photo is passed as `path`, because `selectedPhotoUri` still has the value of
  // the last render at that moment. The debug button passes nothing and gets the state.
  const onDetectNumberPlate = async (path = selectedPhotoUri) => {
    if (!path) return;
    const isLatest = startDetection();
    setIsDetecting(true);
    // A failure becomes undefined, which later tells an error from a response without a plate,
    // shown as a warning.
    const result = await dispatch(recognizeNumberPlate(path)).catch(() => undefined);
    // An obsolete detection must stop before it touches the state, which by now belongs to a newer
    // one or to no photo at all.
    if (!isLatest()) return;
    setIsDetecting(false);
    setPredictionResult(result);
    const plate = result?.numberplate ?? '';
    if (plate) showToast('success', 'Number plate recognized');
    else showToast(result ? 'warning' : 'error', Messages.imageNotRecognized);
    if (!DEBUG_MODE) onResult(plate);
  };

  const picker = useImagePicker({
    async onImageSelected({ path }, _source, info) {
      setSelectedPhotoUri(path);
      setPhotoInfo(info);
      // The old result belongs to the previous photo and could otherwise be used for this one.
      setPredictionResult(undefined);
      if (!DEBUG_MODE) await onDetectNumberPlate(path);
    },
    onError(error) {
      // A customer who cancels knows it, so only real failures show a toast.
      if (!isCancellation(error)) showToast('error', Messages.requestError);
    },
  });

  return {
    ...picker,
    selectedPhotoUri,
    photoInfo,
    clearSelectedPhoto() {
      // Cancels a detection that is still running.
      startDetection();
      setIsDetecting(false);
      setSelectedPhotoUri(undefined);
      setPhotoInfo(undefined);
      setPredictionResult(undefined);
    },
    onDetectNumberPlate,
    isDetecting,
    predictionResult,
    onUseResults: () => onResult(predictionResult?.numberplate ?? ''),
    DEBUG_MODE,
  };
}
