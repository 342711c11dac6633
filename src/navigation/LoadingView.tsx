import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';

const PATIENCE_MS = 300;

/** A spinner for those who have to wait. Most screens are there before the customer would notice. */
export function LoadingView() {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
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
