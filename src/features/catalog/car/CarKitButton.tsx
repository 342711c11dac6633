import { StyleSheet } from 'react-native';
import type { ModificationInfo } from '@/api/records/vehicles';
import { ServiceKitButton } from '@/features/vehicles/ServiceKitButton';
import { colors } from '@/ui/colors';

interface Props {
  car: ModificationInfo;
  /** The car's name in the button's title. */
  name: string;
}

/** Opens the service kit of the car that the catalogue is for. */
export const CarKitButton = ({ car, name }: Props) => (
  <ServiceKitButton
    isVisible
    title={`SERVICE KIT FOR ${name}`}
    icon="service-kit"
    vehicle={{
      carMakerName: car.parent.car_maker.name,
      modelLineName: car.parent.model_line.name,
      modificationName: car.name,
      modificationId: car.id,
    }}
    backgroundColor="#fff"
    style={styles.button}
    textStyle={styles.title}
  />
);

const styles = StyleSheet.create({
  button: { borderWidth: 1, borderColor: colors.PRIMARY },
  title: { flexShrink: 1, color: colors.PRIMARY, textTransform: 'uppercase' },
});
