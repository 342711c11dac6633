import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { GarageCar } from '@/api/records/vehicles';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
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

interface Content {
  /** Each has a form of its own. */
  opening: number;
  car?: GarageCar;
  pageType?: HostPage;
}

/** The sheet in which the customer adds a car to her garage, or changes one. */
export function GarageCarModal({ ref, successUpdate }: Props) {
  const [isVisible, setIsVisible] = useState(false);
  const [{ opening, car, pageType }, setContent] = useState<Content>({ opening: 0 });
  /** Goes up whenever the sheet opens or closes: a car that is saved late closes no other opening. */
  const turns = useRef(0);
  const hasPlateSearch = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_NUMBER_PLATE_SEARCH);

  const openModal: GarageCarModalHandle['openModal'] = (newCar, newPageType) => {
    setContent({ opening: ++turns.current, car: newCar, pageType: newPageType });
    setIsVisible(true);
  };
  const close = () => {
    turns.current++;
    setIsVisible(false);
  };
  useImperativeHandle(ref, () => ({ openModal, close, visible: isVisible }));

  const isPicked = pageType === 'PartPage';
  const startText = car ? 'Edit' : 'Add new';
  return (
    <CarSheet
      startText={isPicked ? 'Select your' : startText}
      endText="Car"
      titleStyle={styles.title}
      isVisible={isVisible}
      onClose={close}
    >
      <GarageCarForm
        key={opening}
        car={car}
        isPicked={isPicked}
        hasPlateSearch={hasPlateSearch}
        onSave={() => {
          if (opening !== turns.current) return;
          close();
          successUpdate?.();
        }}
      />
    </CarSheet>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 24 } });
