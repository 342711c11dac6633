import { StyleSheet } from 'react-native';

/** The columns of the table, for its head and its rows. */
export const tableColumns = StyleSheet.create({
  number: { flex: 5 },
  brand: { flex: 3 },
  price: { flex: 3, alignItems: 'flex-end' },
});
