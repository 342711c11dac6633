import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';

/** Stands in the place of what is on its way. */
export const LoadingSpinner = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <ActivityIndicator
    size="large"
    color={colors.PRIMARY}
    accessibilityLabel="Loading"
    style={style}
  />
);
