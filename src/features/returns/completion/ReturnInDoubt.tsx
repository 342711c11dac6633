import { View } from 'react-native';
import { push } from '@/api/navigationService';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';

/** Stands where nothing is prepared any more, but a request was sent and has had no answer. */
export const ReturnInDoubt = () => (
  <View>
    <AlertMessage
      type="warning"
      message="We could not find out whether your return was created. Please look for it among your returns before you prepare it again."
    />
    <ButtonOutlined title="SHOW RETURNS" onPress={() => push('MyReturns')} />
  </View>
);
