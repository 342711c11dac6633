/*
 * Lays a closable warning over the map, 50 points below the top inset. For an address that is
 * already saved, it adds that this is asked only once.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AlertMessage } from '@/ui/AlertMessage';

const REQUEST =
  "Please confirm that it's a correct delivery location, or edit the location if needed.";

interface Props {
  newAddress?: boolean;
}

/** Asks the customer to check the location on the map. A press closes the notice. */
export function ConfirmationNotice({ newAddress = false }: Props) {
  const { top } = useSafeAreaInsets();
  // Kept only while the component is mounted: a notice that is mounted anew is open again.
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed) return null;
  return (
    <AlertMessage
      close
      type="warning"
      message={newAddress ? REQUEST : `${REQUEST} This should be done only once for this address`}
      onPress={() => setIsClosed(true)}
      style={[styles.notice, { top: top + 50 }]}
    />
  );
}

const styles = StyleSheet.create({ notice: { position: 'absolute', left: 10, right: 10 } });
