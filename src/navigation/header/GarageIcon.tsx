import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { navigate } from '@/api/navigationService';
import { useAppSelector } from '@/store/hooks';
import { selectUserGarage } from '@/store/selectors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { GarageCarList } from './GarageCarList';
import { HeaderIcon } from './HeaderIcon';

const CLOSING_MS = 300;

/** Shows the customer's cars in a sheet, to search parts for one of them at once. */
export function GarageIcon({ size }: { size: number }) {
  const { garageCars } = useAppSelector(selectUserGarage);
  const sheet = useRef<ConfirmModalHandle>(null);
  const close = () => sheet.current?.close();

  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) sheet.current?.close();
  }, [isFocused]);

  const openGarage = () => {
    close();
    setTimeout(() => navigate('Garage'), CLOSING_MS);
  };
  const press = () => {
    CrashlyticsService.log('Header: press Garage');
    if (garageCars.length > 0) {
      CrashlyticsService.log('Header: open Garage popup');
      sheet.current?.open(openGarage);
    } else {
      CrashlyticsService.log('Header: navigate to My Garage');
      navigate('Garage');
    }
  };

  return (
    <>
      <HeaderIcon name="car" label="Garage" size={size} onPress={press} />
      <ConfirmModal ref={sheet} title="My" titleEnd="Garage" buttonTitle="MY GARAGE">
        <GarageCarList onSubmit={close} />
      </ConfirmModal>
    </>
  );
}
