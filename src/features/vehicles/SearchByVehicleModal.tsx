import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { metricsMainSectionsSelect } from '@/analytics/dataLayer';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { TextLink } from '@/ui/TextLink';
import { NO_CAR, type CarLevel } from './CarChoice';
import { CarPickers } from './CarPickers';
import { CarSearchButtons } from './carSearch/CarSearchButtons';
import { SaveCarLink } from './carSearch/SaveCarLink';
import { searchByCar } from './carSearch/searchByCar';
import { CarSheet } from './selectCar/CarSheet';
import { ServiceKitButton } from './ServiceKitButton';
import { useCarForm } from './useCarForm';
import { useCarLists } from './useCarLists';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** Adds a link to the search by number plate. */
  flagNumberPlateSearch: boolean;
  /** Called once the sheet is gone. */
  openSearchByNumberPlateModal: () => void;
}

/** The sheet to choose a car by maker, model line, year and modification, and to search parts for it. */
export function SearchByVehicleModal({
  visible,
  setVisible,
  flagNumberPlateSearch,
  openSearchByNumberPlateModal,
}: Props) {
  const dispatch = useAppDispatch();
  const { form, choice } = useCarForm();
  const lists = useCarLists(choice);
  const { modification, year } = choice;
  const [hasServiceKits, setHasServiceKits] = useState(false);
  const [isPicking, setIsPicking] = useState(false);

  const close = () => {
    setVisible(false);
    form.reset(NO_CAR);
  };

  const search = form.handleSubmit((car) => {
    close();
    dispatch(searchByCar(car));
  });
  const searchAtOnce = (level: CarLevel) => {
    const chosen = level === 'modification' && form.getValues(level);
    const hasOtherUses = hasServiceKits || (chosen && chosen.oem_url);
    if (chosen && !hasOtherUses) void search();
  };

  const links = (
    <>
      {modification && year && <SaveCarLink modificationId={modification.id} year={year.id} />}
      {flagNumberPlateSearch && (
        <TextLink
          title="Search by Number Plate"
          onPress={() => {
            close();
            afterSheet(openSearchByNumberPlateModal);
          }}
        />
      )}
    </>
  );
  return (
    <CarSheet
      startText="Search by"
      endText="Vehicle"
      isVisible={visible}
      onClose={close}
      onSwipeDown={isPicking ? undefined : close}
      onShow={() => metricsMainSectionsSelect('Car')}
      hideModalContentWhileAnimating
    >
      <View style={styles.body}>
        <CarPickers form={form} lists={lists} onChange={searchAtOnce} onListOpen={setIsPicking} />
        {!hasServiceKits && links}
        <CarSearchButtons
          oemUrl={modification?.oem_url}
          onSearch={() => void search()}
          onLeave={close}
        />
        <ServiceKitButton
          title="SERVICE KIT"
          isVisible={modification}
          vehicle={{
            modificationId: modification?.id,
            carMakerName: modification?.parent?.car_maker.name,
            modelLineName: modification?.parent?.model_line.name,
            modificationName: modification?.name,
          }}
          onLoad={setHasServiceKits}
          // Hide the sheet without resetting the form: the customer may come back.
          onNavigate={() => setVisible(false)}
        />
        {hasServiceKits && links}
      </View>
    </CarSheet>
  );
}

const styles = StyleSheet.create({ body: { gap: 14 } });
