import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { push } from '@/api/navigationService';
import type { GarageCar } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/app/constants';
import { VOSTRINA_QUERY_PARAMS } from '@/features/catalog/vostrinaQueryParams';
import { openSmartSearch } from '@/features/vehicles/openSmartSearch';
import { ServiceKitButton } from '@/features/vehicles/ServiceKitButton';
import { useAppDispatch } from '@/store/hooks';
import { afterSheet } from '@/ui/afterSheet';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

interface Props {
  car: GarageCar;
  /** Closes the sheet that holds the card. */
  onSubmit: () => void;
}

/** One of the customer's cars, with what can be looked up for it. */
export function GarageCarCard({ car, onSubmit }: Props) {
  const dispatch = useAppDispatch();
  const { oem_brand_url: oemUrl } = car;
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
  const openOemCatalog = () => {
    submit('OEM CATALOG');
    push('Browser', { url: `${oemUrl}?${VOSTRINA_QUERY_PARAMS}` });
  };

  return (
    <ShadowContainer style={styles.card} contentContainerStyle={styles.content}>
      <Pressable role="button" style={styles.car} onPress={searchParts('item')}>
        <ImageView image={car.image} prefix={MEDIA_URL.base} style={styles.picture} />
        <Text style={styles.name}>{car.model_line_name}</Text>
        <Text style={styles.facts}>
          {`${car.modification_name}/${car.type_engine} - ${car.year}`}
        </Text>
      </Pressable>
      <View style={styles.buttons}>
        <View style={[styles.row, !hasServiceKits && styles.wrappingRow]}>
          <ButtonSolid
            title="SEARCH PARTS"
            style={styles.button}
            textStyle={buttonText}
            onPress={searchParts('SEARCH PARTS')}
          />
          {oemUrl && (
            <ButtonSolid
              title="OEM CATALOG"
              style={styles.button}
              textStyle={buttonText}
              onPress={openOemCatalog}
            />
          )}
        </View>
        <ServiceKitButton
          isVisible
          title="SERVICE KIT"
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
  car: { alignItems: 'center' },
  picture: { width: 130, height: 100 },
  name: { marginTop: 8, fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  facts: { marginTop: 4, fontSize: 13, color: colors.PRIMARY, textAlign: 'center' },
  buttons: { gap: 8 },
  row: { flexDirection: 'row', gap: 8 },
  wrappingRow: { flexWrap: 'wrap' },
  button: { flexGrow: 1 },
  smallText: { fontSize: 11 },
});
