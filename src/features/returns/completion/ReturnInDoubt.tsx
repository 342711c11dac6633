import { View } from 'react-native';
import { push } from '@/api/navigationService';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import type { SentPackage } from '../returnsInDoubt';

/** Tells her of packages that were sent and have had no answer, before she changes or sends anything. */
export function ReturnInDoubt({ packages }: { packages: SentPackage[] }) {
  const names = packages.flatMap(({ items }) => items).map(({ partName }) => partName);
  const message = [
    'We could not find out whether your return was created when you first sent it:',
    `${[...new Set(names)].join(', ')}.`,
    'If it was, later changes are not in it.',
    'Please look for it among your returns before you change it or prepare it again.',
  ];
  return (
    <View>
      <AlertMessage type="warning" message={message.join(' ')} />
      <ButtonOutlined title="SHOW RETURNS" onPress={() => push('MyReturns')} />
    </View>
  );
}
