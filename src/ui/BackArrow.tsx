import { ARROW_GUARD_MS } from '@/config/waits';
import { Icons } from './Icons';
import { Pressable } from './Pressable';

const TOUCH_AREA = { left: 0, top: 20, bottom: 20, right: 20 };

/** The previous screen has its arrow in the same place: a double tap must not press that one, too. */
let isGoingBack = false;

function pressOnce(goBack: () => void) {
  if (isGoingBack) return;
  isGoingBack = true;
  setTimeout(() => (isGoingBack = false), ARROW_GUARD_MS);
  goBack();
}

/** The header's back button. A screen with steps of its own sets one as its `headerLeft`. */
export function BackArrow({ onPress }: { onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label="Back"
      hitSlop={TOUCH_AREA}
      onPress={() => pressOnce(onPress)}
    >
      <Icons name="arrow-back" width={21} height={21} fill="#fff" />
    </Pressable>
  );
}
