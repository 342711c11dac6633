import { StyleSheet } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { AlertMessage } from '@/ui/AlertMessage';
import { PageTitle } from '@/ui/PageTitle';

interface Props {
  /** How far the list below is scrolled. */
  offset: SharedValue<number>;
  /** No car can be added. */
  isFull: boolean;
}

/** The title over the top of the garage's list. It fades out as the list is scrolled. */
export function GarageTitle({ offset, isFull }: Props) {
  const fadeOut = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, 70], [1, 0], Extrapolation.CLAMP),
    transform: [{ translateY: interpolate(offset.get(), [0, 100], [0, -60], Extrapolation.CLAMP) }],
  }));
  return (
    <Animated.View style={[styles.title, fadeOut]}>
      <PageTitle startText="Garage" />
      {isFull && <AlertMessage type="warning" message="You can't save more than 10 cars" />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  title: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    paddingTop: 20,
    paddingHorizontal: 15,
    pointerEvents: 'none',
  },
});
