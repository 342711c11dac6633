import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';

interface Props {
  size?: 'small' | 'large';
  style?: StyleProp<ViewStyle>;
}

/** Stands in the place of what is on its way. */
export const LoadingSpinner = ({ size = 'large', style }: Props) => (
  <ActivityIndicator
    size={size}
    color={colors.PRIMARY}
    accessibilityLabel="Loading"
    style={style}
  />
);
