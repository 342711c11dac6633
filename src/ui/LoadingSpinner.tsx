import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';

interface Props {
  size?: 'small' | 'large';
  style?: StyleProp<ViewStyle>;
}

export const LoadingSpinner = ({ size = 'large', style }: Props) => (
  <ActivityIndicator
    size={size}
    color={colors.PRIMARY}
    accessibilityLabel="Loading"
    style={style}
  />
);
