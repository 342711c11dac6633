import { fonts } from './fonts';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface Props {
  title: string;
  onPress: () => void;
}

/** A text button for a screen's `headerRight`, in place of the default icons. */
export const HeaderTextButton = ({ title, onPress }: Props) => (
  <Pressable role="button" hitSlop={15} onPress={onPress}>
    <Text style={TEXT}>{title}</Text>
  </Pressable>
);

const TEXT = { fontSize: 14, fontFamily: fonts.medium, color: '#fff' } as const;
