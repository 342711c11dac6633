/*
 * Shows a countdown in a modal and then opens the target URL. The modal is visible while its
 * screen is in front and it was either toggled through the ref or given a URL that differs from
 * the one in the store. The end of the countdown and a press on the link both run `openRedirect`,
 * which records the URL in the store and thereby stops the automatic opening on other screens too.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CustomRedirect } from '@/api/records/parts';
import { links } from '@/platform/links';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setCategoryRedirectUrl } from '@/store/partsActions';
import { selectCategoryInfo } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { CustomModal } from '@/ui/CustomModal';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { useIsUncovered } from './useIsUncovered';

interface CategoryRedirectModalHandle {
  /** Opens the sheet, or closes it without following the redirect. */
  toggleRedirectModal: () => void;
}

interface Props {
  ref?: Ref<CategoryRedirectModalHandle>;
  /** The partner's site that sells the screen's category or part. */
  redirect?: CustomRedirect;
}

/**
 * The modal that opens a partner's site after a countdown, once for each URL. All catalogue screens in the
 * history read the same category from the store, so only the focused one may open the site.
 */
export function CategoryRedirectModal({ ref, redirect }: Props) {
  const dispatch = useAppDispatch();
  const isInFront = useIsUncovered();
  const { categoryInfo, categoryRedirectUrl } = useAppSelector(selectCategoryInfo);
  // The category's own redirect is a fallback for the target. It doesn't open the modal by itself,
  // since `isNew` looks at the prop alone.
  const target = redirect?.url ? redirect : categoryInfo?.custom_redirect;
  const [isOpen, setIsOpen] = useState(false);
  // Without a dependency list the handle is rebuilt on each render, so it toggles the current
  // `isOpen`.
  useImperativeHandle(ref, () => ({ toggleRedirectModal: () => setIsOpen(!isOpen) }));

  const isNew = Boolean(redirect?.url) && redirect?.url !== categoryRedirectUrl;
  const isVisible = isInFront && (isOpen || isNew);

  const openRedirect = () => {
    // Closing comes before the URL check, so a modal without a target closes as well.
    setIsOpen(false);
    if (!target?.url) return;
    dispatch(setCategoryRedirectUrl(target.url));
    links.open(target.url).catch(() => undefined);
  };
  return (
    <CustomModal isVisible={isVisible} disableClose>
      <Countdown isRunning={isVisible} name={target?.name ?? ''} onEnd={openRedirect} />
    </CustomModal>
  );
}

/**
 * The countdown takes seven timeouts of one second: six lower the count from 6 to 0, and the
 * seventh calls `onEnd`.
 */
const SECONDS = 6;

interface CountdownProps {
  isRunning: boolean;
  /** The partner's name. */
  name: string;
  onEnd: () => void;
}

function Countdown({ isRunning, name, onEnd }: CountdownProps) {
  const [count, setCount] = useState(SECONDS);
  // `onEnd` is a new function on each render. The effect event calls the latest one without making
  // it a dependency, which would restart the running second.
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!isRunning) return undefined;
    // At zero no state changes here, so the effect sets no further timeout. The cleanup cancels a
    // pending second when the modal is hidden.
    const timer = setTimeout(() => (count > 0 ? setCount(count - 1) : end()), 1000);
    return () => clearTimeout(timer);
  }, [isRunning, count]);

  return (
    <View style={styles.content}>
      <Text style={styles.title}>{`You are being redirected to our Partner site:\n${name}`}</Text>
      <LoadingSpinner />
      <Text style={styles.text}>{`Please wait ${count}s ...`}</Text>
      <Text style={styles.text}>
        {"If it doesn't redirect automatically, "}
        <Text role="link" disabled={!isRunning} onPress={onEnd} style={styles.link}>
          press here
        </Text>
        .
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 15, paddingVertical: 10 },
  title: { fontSize: 15, lineHeight: 22, color: colors.PRIMARY, textAlign: 'center' },
  text: { fontSize: 12, color: colors.BLOCK_TEXT, textAlign: 'center' },
  link: { color: colors.PRIMARY, textDecorationLine: 'underline' },
});
