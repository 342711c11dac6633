import { StyleSheet } from 'react-native';

/** What lies on the map stands out from it. */
export const { floating } = StyleSheet.create({
  floating: {
    backgroundColor: '#fff',
    elevation: 4,
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.2,
    shadowRadius: 4,
  },
});
