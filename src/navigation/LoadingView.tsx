import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';

const SPINNER_DELAY_MS = 300;

/** A spinner that appears after a short delay, as most screens load too fast to need one. */
export function LoadingView() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), SPINNER_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.view}>
      {isLate && (
        <ActivityIndicator size="large" color={colors.PRIMARY} accessibilityLabel="Loading" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, justifyContent: 'center' } });
