/*
 * Draws the checkout's steps as a row of round buttons over a track, with a coloured line for the
 * progress. Everything is derived from the current step and the sign-in state, and a press only
 * calls back to the parent.
 */
import { StyleSheet, View } from 'react-native';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';

const { CART, AUTHORIZATION, DELIVERY, REVIEW, PAYMENT } = CHECKOUT_STEPS;

/**
 * Keep these in ascending order of `step`: the buttons compare the step values, while the progress
 * line uses the position in the list.
 */
const STEPS = [
  { step: CART, name: 'Cart', icon: 'checkout-cart' },
  { step: AUTHORIZATION, name: 'Sign in', icon: 'checkout-authorization' },
  { step: DELIVERY, name: 'Delivery', icon: 'checkout-delivery' },
  { step: REVIEW, name: 'Review', icon: 'checkout-review' },
  { step: PAYMENT, name: 'Payment', icon: 'checkout-payment' },
] as const;

interface Props {
  step: CHECKOUT_STEPS;
  isSignedIn: boolean;
  /** Called with an earlier step only. */
  onChangeStep: (step: CHECKOUT_STEPS) => void;
}

/** Shows the steps of the checkout. A press on an earlier one returns to it. */
export function CheckoutStepperView({ step: current, isSignedIn, onChangeStep }: Props) {
  // With the sign-in step hidden there are four steps, not five, so the widths below use the
  // filtered length.
  const steps = STEPS.filter(({ step }) => step !== AUTHORIZATION || !isSignedIn);
  // It is -1 if the current step is hidden, and then no progress line is drawn. At Review with
  // four steps it is 2: the line covers 50%, up to the edge of that step's quarter, and the track
  // ends 12.5% from the right, at the centre of the last button.
  const position = steps.findIndex(({ step }) => step === current);
  return (
    <View style={styles.row}>
      <View style={[styles.line, styles.track, { right: `${50 / steps.length}%` }]} />
      {position > 0 && (
        <View style={[styles.line, { width: `${(100 * position) / steps.length}%` }]} />
      )}
      {steps.map(({ step, name, icon }) => {
        // The current step counts as reached but can't be pressed.
        const isReached = step <= current;
        return (
          <Pressable
            key={step}
            role="button"
            aria-label={name}
            aria-current={step === current ? 'step' : undefined}
            disabled={step >= current}
            onPress={() => onChangeStep(step)}
            style={[styles.step, isReached && styles.reached]}
          >
            <Icons name={icon} fill={isReached ? colors.MAIN_ACTION : `${colors.PRIMARY}75`} />
          </Pressable>
        );
      })}
    </View>
  );
}

const SIZE = 46;
/**
 * The line's top is 12 + (46 - 3) / 2 = 33.5, which puts its middle at 35, level with the buttons'
 * centres. The 12 is the row's vertical padding, so change both together.
 */
const LINE = 3;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    paddingVertical: 12,
    backgroundColor: '#fff',
  },
  line: {
    position: 'absolute',
    left: 0,
    top: 12 + (SIZE - LINE) / 2,
    height: LINE,
    backgroundColor: colors.MAIN_ACTION,
  },
  track: { backgroundColor: colors.CHECKOUT_STEPPER_BACKGROUND },
  step: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    backgroundColor: colors.CHECKOUT_STEPPER_BACKGROUND,
  },
  reached: { borderWidth: 3, borderColor: colors.MAIN_ACTION, backgroundColor: '#fff' },
});
