import { View } from 'react-native';
import { push } from '@/api/navigationService';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import type { SentPackage } from '../unconfirmedReturns';

/** Warns of packages that may already be returns, with a link to the list of returns. */
export function UnconfirmedReturns({ packages }: { packages: SentPackage[] }) {
  const names = packages.flatMap(({ items }) => items).map(({ partName }) => partName);
  const message = [
    'Your return may have been created already:',
    `${[...new Set(names)].join(', ')}.`,
    'Please check your returns before you change it or send it again.',
  ];
  return (
    <View>
      <AlertMessage type="warning" message={message.join(' ')} />
      <ButtonOutlined title="SHOW RETURNS" onPress={() => push('MyReturns')} />
    </View>
  );
}
