import { fonts } from './fonts';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface Props {
  title: string;
  onPress: () => void;
}

/** What a screen offers in its header, in place of the icons: it goes into `headerRight`. */
export const HeaderTextButton = ({ title, onPress }: Props) => (
  <Pressable role="button" hitSlop={15} onPress={onPress}>
    <Text style={TEXT}>{title}</Text>
  </Pressable>
);

const TEXT = { fontSize: 14, fontFamily: fonts.medium, color: '#fff' } as const;
