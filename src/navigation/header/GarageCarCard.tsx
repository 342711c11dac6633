import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { GarageCar } from '@/api/records/vehicles';
import { GarageCarSummary } from '@/features/vehicles/GarageCarSummary';
import { getCarLabel } from '@/features/vehicles/getCarLabel';
import { openOemCatalog } from '@/features/vehicles/openOemCatalog';
import { openSmartSearch } from '@/features/vehicles/openSmartSearch';
import { ServiceKitButton } from '@/features/vehicles/ServiceKitButton';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { ShadowContainer } from '@/ui/ShadowContainer';

interface Props {
  car: GarageCar;
  /** Closes the sheet that holds the card. */
  onSubmit: () => void;
}

/** One of the customer's cars, with what can be looked up for it. */
export function GarageCarCard({ car, onSubmit }: Props) {
  const dispatch = useAppDispatch();
  const { oem_brand_url: oemUrl } = car;
  const label = getCarLabel(car);
  const [hasServiceKits, setHasServiceKits] = useState(false);
  const buttonText = hasServiceKits && styles.smallText;

  const submit = (control: string) => {
    CrashlyticsService.log(`Garage popup: press ${control}`);
    onSubmit();
  };
  const searchParts = (control: string) => () => {
    submit(control);
    afterSheet(() => dispatch(openSmartSearch({ vehicle: car.modification_id })));
  };

  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
      <GarageCarSummary car={car} onPress={searchParts('item')} />
      <View style={styles.buttons}>
        <View style={[styles.row, !hasServiceKits && styles.wrappingRow]}>
          <ButtonSolid
            title="SEARCH PARTS"
            aria-label={`Search parts for ${label}`}
            style={styles.button}
            textStyle={buttonText}
            onPress={searchParts('SEARCH PARTS')}
          />
          {oemUrl && (
            <ButtonSolid
              title="OEM CATALOG"
              aria-label={`Open OEM catalog of ${label}`}
              style={styles.button}
              textStyle={buttonText}
              onPress={() => {
                submit('OEM CATALOG');
                openOemCatalog(oemUrl);
              }}
            />
          )}
        </View>
        <ServiceKitButton
          isVisible
          title="SERVICE KIT"
          aria-label={`Open service kit of ${label}`}
          textStyle={buttonText}
          vehicle={{
            modificationId: car.modification_id,
            carMakerName: car.car_maker_name,
            modelLineName: car.model_line_name,
            modificationName: car.modification_name,
          }}
          onLoad={setHasServiceKits}
          onNavigate={onSubmit}
        />
      </View>
    </ShadowContainer>
  );
}

const styles = StyleSheet.create({
  card: { width: 250 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 12 },
  buttons: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  wrappingRow: { flexWrap: 'wrap' },
  button: { flexGrow: 1 },
  smallText: { fontSize: 11 },
});
