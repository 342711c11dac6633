import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CameraView, type CameraHandle } from '@/platform/CameraView';
import { links } from '@/platform/links';
import { permissions, type PermissionStatus } from '@/platform/permissions';
import { systemAlert } from '@/platform/systemAlert';
import { AlertMessageModal } from '../AlertMessageModal';
import { ButtonSolid } from '../ButtonSolid';
import { Icons } from '../Icons';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { useOnReturnToApp } from '../useOnReturnToApp';
import { CameraWindow } from './CameraWindow';
import { logDetectionError, logPermissionDenied } from './photoLog';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  onCapture: (path: string) => void;
  /** The name under which the camera's errors are reported. */
  featureName: string;
}

const isAllowed = (status: PermissionStatus) => status === 'granted' || status === 'limited';

/**
 * The camera over the whole screen. It asks for its permission as soon as it is mounted, so that the
 * question is out of the way when the customer opens it.
 */
export function CameraModal({ isVisible, onClose, onCapture, featureName }: Props) {
  const camera = useRef<CameraHandle>(null);
  const [hasPermission, setHasPermission] = useState(false);
  const [isCameraMissing, setIsCameraMissing] = useState(false);
  const [isReady, setIsReady] = useState(false);
  const [isCapturing, setIsCapturing] = useState(false);
  if (!isVisible && (isReady || isCameraMissing)) {
    setIsReady(false);
    setIsCapturing(false);
    // Another app may have been using the camera: try again at the next opening.
    setIsCameraMissing(false);
  }

  useEffect(() => {
    void permissions.request('camera').then((status) => {
      setHasPermission(isAllowed(status));
      if (!isAllowed(status)) logPermissionDenied(featureName, 'camera');
    });
  }, [featureName]);
  useOnReturnToApp(() => {
    void permissions.check('camera').then((status) => setHasPermission(isAllowed(status)));
  });

  const takePhoto = async () => {
    if (!camera.current || !isReady || isCapturing) return;
    setIsCapturing(true);
    try {
      onCapture(await camera.current.takePhoto());
    } catch (error) {
      // Ignore the error if the camera was closed meanwhile.
      if (camera.current) {
        logDetectionError(featureName, error);
        systemAlert.show('Error', 'Failed to take photo');
      }
    }
    setIsCapturing(false);
  };
  const close = () => {
    if (!isCapturing) onClose();
  };

  return (
    <CameraWindow isVisible={isVisible} onRequestClose={close}>
      <View style={styles.screen}>
        {!hasPermission && (
          <View style={styles.notice}>
            <Text style={styles.text}>Camera permission is required</Text>
            <ButtonSolid title="Open Settings" onPress={() => void links.openAppSettings()} />
          </View>
        )}
        {hasPermission && isCameraMissing && (
          <Text style={styles.text}>No camera device found</Text>
        )}
        {hasPermission && !isCameraMissing && (
          <>
            <CameraView
              ref={camera}
              onReady={() => setIsReady(true)}
              onMissing={() => setIsCameraMissing(true)}
            />
            <Pressable
              role="button"
              aria-label="Take photo"
              disabled={isCapturing}
              onPress={() => void takePhoto()}
              style={styles.capture}
            />
          </>
        )}
        <Pressable
          role="button"
          aria-label="Close camera"
          disabled={isCapturing}
          hitSlop={15}
          onPress={close}
          style={styles.cross}
        >
          <Icons name="cross" width={24} height={24} fill="#fff" />
        </Pressable>
        <AlertMessageModal />
      </View>
    </CameraWindow>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  notice: { alignItems: 'center', gap: 20 },
  text: { fontSize: 16, color: '#fff', textAlign: 'center' },
  capture: {
    position: 'absolute',
    bottom: 80,
    width: 70,
    height: 70,
    backgroundColor: '#fff',
    borderRadius: 35,
  },
  cross: { position: 'absolute', top: 50, right: 20 },
});
