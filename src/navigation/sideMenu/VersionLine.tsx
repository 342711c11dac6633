import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BUILD_NUMBER } from '@/api/buildNumber';
import { navigate } from '@/api/navigationService';
import { settings } from '@/config/settings';
import { deviceInfo } from '@/platform/deviceInfo';
import { colors } from '@/ui/colors';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

const PRESSES_TO_DEBUG = 6;

const build = BUILD_NUMBER && `(build ${BUILD_NUMBER})`;
const server = settings.ENV === 'production' ? '' : `server: ${settings.ENV}`;
const VERSION = `v${deviceInfo.appVersion} ${build} ${server}`;

/** Names this build. Pressed often enough, it opens the debug screen. */
export function VersionLine() {
  const { bottom } = useSafeAreaInsets();
  const presses = useRef(0);
  const press = () => {
    presses.current += 1;
    if (presses.current < PRESSES_TO_DEBUG) return;
    presses.current = 0;
    navigate('Debug');
  };
  return (
    <Pressable style={[styles.band, { paddingBottom: bottom + 8 }]} onPress={press}>
      <Text style={styles.text}>{VERSION}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  band: { paddingTop: 8, paddingHorizontal: 10, backgroundColor: colors.PRIMARY },
  text: { fontSize: 12, color: '#fff', textAlign: 'center' },
});
