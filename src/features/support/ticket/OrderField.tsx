import type { Control } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { SelectOrder } from './SelectOrder';
import type { TicketValues } from './TicketValues';
import type { useTicketOrders } from './useTicketOrders';

interface Props {
  control: Control<TicketValues>;
  isCustomer: boolean;
  orders: ReturnType<typeof useTicketOrders>;
}

/** Asks which order the ticket is about, or says why there is none to choose. */
export function OrderField({ control, isCustomer, orders }: Props) {
  if (!isCustomer) {
    return (
      <Text style={styles.text}>
        {'Please '}
        <Text role="link" onPress={() => navigate('Authorization')} style={styles.link}>
          log in
        </Text>
        {' first'}
      </Text>
    );
  }
  if (orders.hasFailed) {
    return (
      <View style={styles.failure}>
        <UnavailableNotice onRetry={orders.reload} />
      </View>
    );
  }
  if (!orders.isLoading && orders.list.length === 0) {
    return <Text style={styles.text}>You have no orders yet</Text>;
  }
  return (
    <SelectOrder
      control={control}
      orders={orders.list}
      pictures={orders.pictures}
      loading={orders.isLoading}
    />
  );
}

const styles = StyleSheet.create({
  failure: { marginBottom: 20 },
  text: { marginBottom: 20, fontSize: 14, color: colors.PRIMARY },
  link: { fontFamily: fonts.bold, textDecorationLine: 'underline' },
});
