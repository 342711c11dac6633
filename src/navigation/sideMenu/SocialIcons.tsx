import { StyleSheet, View } from 'react-native';
import { openSocialLink, SOCIAL_LINKS } from '@/features/support/socialLinks';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';

export function SocialIcons() {
  return (
    <View style={styles.row}>
      {SOCIAL_LINKS.map((link) => (
        <Pressable
          key={link.label}
          role="link"
          aria-label={link.label}
          hitSlop={12}
          onPress={() => openSocialLink(link)}
        >
          <Icons name={link.icon} width={22} height={22} fill={colors.MAIN_ACTION} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 24 },
});
