import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { GarageCar } from '@/api/records/vehicles';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { useSheet } from '@/ui/useSheet';
import { GarageCarForm } from './garage/GarageCarForm';
import { CarSheet } from './selectCar/CarSheet';

/** On a part's page a car is picked to see whether the part fits it. */
type HostPage = 'PartPage';

export interface GarageCarModalHandle {
  /** Opens the sheet to change a car, or without one to add a car. */
  openModal: (car?: GarageCar, pageType?: HostPage) => void;
  close: () => void;
  visible: boolean;
}

interface Props {
  ref?: Ref<GarageCarModalHandle>;
  /** Called when a car has been saved and the sheet closes. */
  successUpdate?: () => void;
}

/** The sheet to add a car to the customer's garage, or to edit one. */
export function GarageCarModal({ ref, successUpdate }: Props) {
  const { isVisible, content, open, isStillOpen, close } = useSheet<{
    car?: GarageCar;
    pageType?: HostPage;
  }>();
  const hasPlateSearch = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_NUMBER_PLATE_SEARCH);

  useImperativeHandle(ref, () => ({
    openModal: (car, pageType) => open({ car, pageType }),
    close,
    visible: isVisible,
  }));

  const isPicked = content?.pageType === 'PartPage';
  const startText = content?.car ? 'Edit' : 'Add new';
  return (
    <CarSheet
      startText={isPicked ? 'Select your' : startText}
      endText="Car"
      titleStyle={styles.title}
      isVisible={isVisible}
      onClose={close}
    >
      <GarageCarForm
        car={content?.car}
        isPicked={isPicked}
        hasPlateSearch={hasPlateSearch}
        onSave={() => {
          if (!isStillOpen()) return;
          close();
          successUpdate?.();
        }}
      />
    </CarSheet>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 24 } });
