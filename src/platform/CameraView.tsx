import { CameraView as NativeCameraView } from 'expo-camera';
import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';

export interface CameraHandle {
  /** Takes a photo without flash. Resolves to the URI of its file. */
  takePhoto(): Promise<string>;
}

export interface CameraViewProps {
  ref: Ref<CameraHandle>;
  /** The camera is ready to take photos. */
  onReady: () => void;
  /** The device has no camera at its back, or it can't be used. */
  onMissing: () => void;
}

/** The live picture of the camera at the back. Request the permission "camera" first. */
export function CameraView({ ref, onReady, onMissing }: CameraViewProps) {
  const camera = useRef<NativeCameraView>(null);
  useImperativeHandle(ref, () => ({
    async takePhoto() {
      if (!camera.current) throw new Error('Camera is closed');
      const { uri } = await camera.current.takePictureAsync({ quality: 0.9 });
      return uri;
    },
  }));
  return (
    <NativeCameraView
      ref={camera}
      facing="back"
      flash="off"
      onCameraReady={onReady}
      onMountError={onMissing}
      style={StyleSheet.absoluteFill}
    />
  );
}
