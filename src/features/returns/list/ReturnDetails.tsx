import { StyleSheet, View } from 'react-native';
import type { SalesReturn } from '@/api/records/returns';
import { ReferenceField } from '@/features/checkout/ReferenceField';
import { PartNumber } from '@/features/orders/PartNumber';
import { formatDate } from '@/ui/formatDate';
import { ReturnFact, valueStyle } from './ReturnFact';

interface Props {
  returnItem: SalesReturn;
  onPressNumber: (altNumbers: string[]) => void;
  onChangeReference?: () => void;
}

/** What a return's card shows when it is expanded. */
export function ReturnDetails({ returnItem, onPressNumber, onChangeReference }: Props) {
  const { orderItemId, orderItemReference, created } = returnItem;
  return (
    <View>
      <View style={styles.grid}>
        <ReturnFact label="Intent">Money Return</ReturnFact>
        <ReturnFact label="Reason">{returnItem.reasonName}</ReturnFact>
        <ReturnFact label="Date Created">
          {formatDate(new Date(created * 1000), 'DD-MM-YYYY H:mm')}
        </ReturnFact>
        <ReturnFact label="Sold by">{returnItem.seller}</ReturnFact>
        <ReturnFact label="Part number">
          <PartNumber
            number={returnItem.partNumber}
            altNumbers={returnItem.altNumbers}
            onPress={onPressNumber}
            style={valueStyle}
          />
        </ReturnFact>
        <ReturnFact label="Brand">{returnItem.brandName}</ReturnFact>
      </View>
      <ReferenceField
        id={orderItemId}
        reference={orderItemReference}
        isOrder
        isLabel
        isEditIcon
        onComplete={onChangeReference}
      />
    </View>
  );
}

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap' } });
