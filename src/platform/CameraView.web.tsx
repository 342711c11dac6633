import { useEffect, useEffectEvent, useImperativeHandle } from 'react';
import type { CameraViewProps } from './CameraView';
import { choosePhoto } from './imagePicker.web';
import { standInState } from './standIns.web';

/** Shows no live picture. Taking a photo opens the dialog for choosing a file. */
export function CameraView({ ref, onReady, onMissing }: CameraViewProps) {
  useImperativeHandle(ref, () => ({ takePhoto: choosePhoto }));
  const start = useEffectEvent(standInState.hasCamera ? onReady : onMissing);
  useEffect(() => start(), []);
  return null;
}
