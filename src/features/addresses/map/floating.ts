import { StyleSheet } from 'react-native';

/** The background and shadow of the controls on the map. */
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
