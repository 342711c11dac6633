/*
 * Leads from a photo to the name of a category. The picker hands over the photo, which is stored
 * and, outside debug mode, sent at once; the outcome is logged, shown as a toast and passed to the
 * owner. In debug mode the sending and the handing over each wait for a press. Every detection
 * takes a check from `useLatestRequest`, so a result that arrives after a newer start, a
 * cancellation or unmounting is dropped.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ENABLE_CATEGORY_DETECTOR_DEBUG } from '@/config/constants';
import { Messages } from '@/config/Messages';
import type { MonitorSpan } from '@/platform/errorMonitor';
import { showTimeoutAlert, type TimeoutAlertParams } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { logCameraModalClose, logCameraModalOpen } from '@/ui/photo/photoLog';
import { isCancellation, useImagePicker, type PhotoInfo } from '@/ui/photo/useImagePicker';
import { useLatestRequest } from '@/ui/useLatestRequest';
import {
  CATEGORY_DETECTOR,
  logCategoryDetectorInit,
  logDetectionErrorWithFeature,
  logDetectionFailure,
  logDetectionStart,
  logDetectionSuccess,
  logPermissionDeniedWithFeature,
  logPhotoSelection,
  logUseResults,
  startDetectionSession,
  type DetectorSource,
} from './categoryDetectorLog';
import { predictCategory, type CategoryPrediction } from './predictCategory';

/** In debug mode, the photo is sent and its result is used only after a press on a button. */
const DEBUG_MODE = ENABLE_CATEGORY_DETECTOR_DEBUG;

interface Options {
  /** Called with the category's name, or with an empty string if none was recognised. */
  onUseResults: (name: string) => void;
  /**
   * Serves the logs only; the detection is the same for each source.
   */
  source: DetectorSource;
  /** Called before `onUseResults` when no category was recognised. */
  onClose?: () => void;
}

/** Finds out which category the part in a photo belongs to. */
export function useCategoryDetector({ onUseResults, source, onClose }: Options) {
  const dispatch = useAppDispatch();
  const [selectedPhotoUri, setSelectedPhotoUri] = useState<string>();
  const [photoInfo, setPhotoInfo] = useState<PhotoInfo>();
  const [predictionResult, setPredictionResult] = useState<CategoryPrediction>();
  const [isPredicting, setIsPredicting] = useState(false);
  const showToast = (type: TimeoutAlertParams['type'], message: string) =>
    dispatch(showTimeoutAlert({ type, message }));

  useEffect(() => logCategoryDetectorInit(source), [source]);

  const startDetection = useLatestRequest();
  const cancelDetection = () => {
    // The running detection is no longer the latest, so its result is ignored.
    startDetection();
    // The outdated detection returns before it resets this flag, so without this line the spinner
    // would stay.
    setIsPredicting(false);
  };
  // As an effect event, `leave` can stay out of the dependencies. The cleanup below thus runs on
  // unmounting only, not after every render, which would cancel running detections.
  const leave = useEffectEvent(cancelDetection);
  useEffect(() => () => leave(), []);

  // Turns a failed request into undefined instead of throwing, while a reply without a category is
  // returned as it is. `onDetectCategory` relies on the difference: the first gives an error
  // toast, the second a warning.
  const predict = async (path: string): Promise<CategoryPrediction | undefined> => {
    const span = logDetectionStart();
    try {
      const prediction = await dispatch(predictCategory(path));
      const { result, confidence } = prediction;
      if (result) logDetectionSuccess(result, confidence, span);
      else logDetectionFailure('No result in prediction', { ...prediction }, span);
      return prediction;
    } catch (error) {
      logDetectionErrorWithFeature(error, span);
      return undefined;
    }
  };

  // A photo that was just picked must be passed as `path`: the state set in the same handler is
  // visible only after the next render, so the default would still be the previous photo.
  const onDetectCategory = async (path = selectedPhotoUri) => {
    if (!path) return;
    const isLatest = startDetection();
    setIsPredicting(true);
    const prediction = await predict(path);
    // From here on an outdated detection changes no state, shows no toast and calls no callback.
    // Its outcome has already been logged in `predict`.
    if (!isLatest()) return;
    setIsPredicting(false);
    setPredictionResult(prediction);
    const name = prediction?.result ?? '';
    if (name) showToast('success', Messages.categoryDetected);
    else showToast(prediction ? 'warning' : 'error', Messages.imageNotRecognized);
    if (DEBUG_MODE) return;
    if (!name) onClose?.();
    onUseResults(name);
  };

  const showDetectionError = (error: unknown) => {
    // Closing the picker without a photo is a normal choice, so it is neither logged nor shown.
    if (!(error instanceof Error) || isCancellation(error)) return;
    const { message } = error;
    // Errors are told apart by their text alone. Without "permission" in it, the error is logged
    // but the customer sees no toast.
    if (!/permission/i.test(message)) {
      logDetectionErrorWithFeature(error);
      return;
    }
    const isCamera = message.includes('camera');
    logPermissionDeniedWithFeature(isCamera ? 'camera' : 'photo_library');
    showToast(
      'error',
      isCamera ? Messages.cameraPermissionDenied : Messages.galleryPermissionDenied,
    );
  };

  const picker = useImagePicker({
    async onImageSelected({ path }, origin, info) {
      logPhotoSelection(origin, info.sizeMb);
      setSelectedPhotoUri(path);
      setPhotoInfo(info);
      // Drops the result of the previous photo, which would otherwise be offered for use with the
      // new one.
      setPredictionResult(undefined);
      if (!DEBUG_MODE) await onDetectCategory(path);
    },
    onError: showDetectionError,
  });

  const { isCameraVisible } = picker;
  const cameraSpan = useRef<MonitorSpan>(null);
  // The cleanup logs the closing both when the camera is hidden and when the hook unmounts while
  // it is visible. `openCamera` has put the span into the ref by then.
  useEffect(() => {
    if (!isCameraVisible) return;
    return () => logCameraModalClose(CATEGORY_DETECTOR, cameraSpan.current);
  }, [isCameraVisible]);

  // The picker is spread first so that the methods below replace its own `onUploadPhoto` and
  // `openCamera`. They open the logging session before the picker starts, so the selection falls
  // within it.
  return {
    ...picker,
    onUploadPhoto() {
      startDetectionSession(source);
      return picker.onUploadPhoto();
    },
    openCamera() {
      startDetectionSession(source);
      cameraSpan.current = logCameraModalOpen(CATEGORY_DETECTOR);
      return picker.openCamera();
    },
    selectedPhotoUri,
    photoInfo,
    clearSelectedPhoto() {
      setSelectedPhotoUri(undefined);
      setPhotoInfo(undefined);
      setPredictionResult(undefined);
    },
    onDetectCategory,
    isPredicting,
    cancelDetection,
    predictionResult,
    // For the button in debug mode; otherwise `onDetectCategory` calls the owner directly. The
    // call inside reaches the hook's option, not this method, because a method's name isn't in
    // scope in its own body.
    onUseResults() {
      const name = predictionResult?.result ?? '';
      logUseResults(name);
      onUseResults(name);
    },
    DEBUG_MODE,
  };
}
