/*
 * Shows the car fields of the return form from the state in `car`, and keeps no state itself.
 * Customers with garage cars get a list with an optional VIN and a link that opens the manual
 * pickers below it; the link goes away once they are open. The garage and the manual entry are
 * separate forms, so each one has its own VIN field.
 */
import { StyleSheet, View } from 'react-native';
import { CarPickers } from '@/features/vehicles/CarPickers';
import { VinField } from '@/features/vehicles/VinField';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Select } from '@/ui/Select';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { toGarageOption, type ReturnCarFields } from './useReturnCar';

/** Asks for the car that the part didn't fit. */
export function CarFields({ car }: { car: ReturnCarFields }) {
  const { garageForm, garageCars, manualForm } = car;
  // Waits for loading to end, as a list that is still empty would show the text for customers
  // without garage cars.
  if (car.isLoading) return <LoadingSpinner size="small" />;
  // The garage choice is required only while `isManual` is false, so an empty list doesn't block a
  // car that was entered by hand.
  return (
    <View style={styles.fields}>
      {garageCars.length > 0 ? (
        <>
          <Text style={styles.text}>Please select your car from the list below</Text>
          <Select
            control={garageForm.control}
            name="option"
            placeholder="Select car"
            data={garageCars.map(toGarageOption)}
            rules={{ required: !car.isManual }}
            onValueChange={car.chooseFromGarage}
          />
          <VinField control={garageForm.control} name="vin" placeholder="VIN (optional)" />
          {!car.isManualOpen && (
            <TextLink title="Or select your car manually" onPress={car.openManual} />
          )}
        </>
      ) : (
        <Text style={styles.text}>Please select your car</Text>
      )}
      {car.isManualOpen && (
        <View>
          <CarPickers
            isExact
            form={manualForm}
            lists={car.lists}
            onChange={(level) => car.chooseByHand(level)}
          />
          <VinField control={manualForm.control} name="vin" editable={car.canTypeVin} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: 6, paddingBottom: 10 },
  text: { marginBottom: 4, fontSize: 14, color: colors.PRIMARY },
});
