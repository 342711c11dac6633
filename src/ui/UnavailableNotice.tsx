import { View } from 'react-native';
import { AlertMessage } from './AlertMessage';
import { ButtonOutlined } from './ButtonOutlined';

/** Stands in the place of what could not be loaded, and offers to load it again. */
export function UnavailableNotice({ onRetry }: { onRetry: () => void }) {
  return (
    <View>
      <AlertMessage
        type="error"
        message={'This service is currently not available.\nPlease try again later'}
      />
      <ButtonOutlined title="TRY AGAIN" onPress={onRetry} />
    </View>
  );
}
