import { useState } from 'react';
import { ENABLE_NUMBER_PLATE_DETECTOR_DEBUG } from '@/app/constants';
import { Messages } from '@/app/Messages';
import { showTimeoutAlert, type TimeoutAlertParams } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { isCancellation, useImagePicker, type PhotoInfo } from '@/ui/photo/useImagePicker';
import { recognizeNumberPlate, type PlateRecognitionResult } from './recognizeNumberPlate';

/** While it is on, a photo is shown first and sent on request, and its result handed on likewise. */
const DEBUG_MODE = ENABLE_NUMBER_PLATE_DETECTOR_DEBUG;

/**
 * Reads a number plate from a photo. `onResult` is given the plate, or the empty text when none was
 * recognised.
 */
export function useNumberPlateDetector(onResult: (plate: string) => void) {
  const dispatch = useAppDispatch();
  const [selectedPhotoUri, setSelectedPhotoUri] = useState<string>();
  const [photoInfo, setPhotoInfo] = useState<PhotoInfo>();
  const [predictionResult, setPredictionResult] = useState<PlateRecognitionResult>();
  const [isDetecting, setIsDetecting] = useState(false);
  const showToast = (type: TimeoutAlertParams['type'], message: string) =>
    dispatch(showTimeoutAlert({ type, message }));

  const onDetectNumberPlate = async (path = selectedPhotoUri) => {
    if (!path) return;
    setIsDetecting(true);
    let plate = '';
    try {
      const result = await dispatch(recognizeNumberPlate(path));
      setPredictionResult(result);
      plate = result.numberplate ?? '';
      if (plate) showToast('success', 'Number plate recognized');
      else showToast('warning', Messages.imageNotRecognized);
    } catch {
      showToast('error', Messages.imageNotRecognized);
    }
    setIsDetecting(false);
    if (!DEBUG_MODE) onResult(plate);
  };

  const picker = useImagePicker({
    async onImageSelected({ path }, _source, info) {
      setSelectedPhotoUri(path);
      setPhotoInfo(info);
      setPredictionResult(undefined);
      if (!DEBUG_MODE) await onDetectNumberPlate(path);
    },
    onError(error) {
      if (!isCancellation(error)) showToast('error', Messages.requestError);
    },
  });

  return {
    ...picker,
    selectedPhotoUri,
    photoInfo,
    clearSelectedPhoto() {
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
