import { useEffect, useEffectEvent, useRef, type ComponentPropsWithoutRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import type { KitOrigin } from './routes';

interface Props extends Omit<ComponentPropsWithoutRef<typeof ButtonSolid>, 'onPress'> {
  /** There is no button while this is falsy. Mostly the car's record, which may still be loading. */
  isVisible: unknown;
  vehicle: {
    modificationId?: number;
    carMakerName?: string;
    modelLineName?: string;
    modificationName?: string;
  };
  /** Called with whether the shop offers service kits: on mount, and whenever that changes. */
  onLoad?: (isOffered: boolean) => void;
  /** Called before the kit opens, to close a sheet that would cover it. */
  onNavigate?: () => void;
}

/** Opens the service kit of a car, once the customer has chosen between original and other parts. */
export function ServiceKitButton({ isVisible, vehicle, onLoad, onNavigate, ...button }: Props) {
  const chooser = useRef<ConfirmModalHandle>(null);
  const isOffered = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_SERVICE_KIT_BUTTON);

  const reportLoad = useEffectEvent(() => onLoad?.(isOffered));
  useEffect(() => reportLoad(), [isOffered]);

  const navigateToServiceKit = (origin: KitOrigin) => {
    const { modificationId } = vehicle;
    chooser.current?.close();
    if (!modificationId) return;
    const openKit = () => push('ServiceKits', { modificationId, origin });
    afterSheet(() => {
      if (!onNavigate) return openKit();
      onNavigate();
      afterSheet(openKit);
    });
  };

  if (!isOffered || !isVisible) return null;
  const { carMakerName, modelLineName, modificationName } = vehicle;
  return (
    <>
      <ButtonSolid
        fullWidth
        iconWidth={39}
        iconHeight={34}
        {...button}
        onPress={() => chooser.current?.open()}
      />
      <ConfirmModal ref={chooser} title="Open" titleEnd="Service Kit">
        <View style={styles.choices}>
          <Text style={styles.car}>
            {['For', carMakerName, modelLineName, modificationName].filter(Boolean).join(' ')}
          </Text>
          <ButtonSolid
            fullWidth
            title="OEM SERVICE KIT"
            onPress={() => navigateToServiceKit('oem')}
          />
          <ButtonSolid
            fullWidth
            title="AFTERMARKET SERVICE KIT"
            onPress={() => navigateToServiceKit('aftermarket')}
          />
        </View>
      </ConfirmModal>
    </>
  );
}

const styles = StyleSheet.create({
  choices: { gap: 12 },
  car: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
});
