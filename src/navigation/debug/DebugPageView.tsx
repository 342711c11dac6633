import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '@/config/settings';
import { cleverTap } from '@/platform/cleverTap';
import { deviceInfo } from '@/platform/deviceInfo';
import { firebaseApp } from '@/platform/firebaseApp';
import { messaging } from '@/platform/messaging';
import { remoteConfig } from '@/platform/remoteConfig';
import { useAuthUser } from '@/platform/useAuthUser';
import { selectCoreState, setDebugMode } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PageTitle } from '@/ui/PageTitle';
import { ScrollView } from '@/ui/ScrollView';
import { Text } from '@/ui/Text';
import type { ScreenProps } from '../routes';
import { DebugItemView } from './DebugItemView';

const LEVELS = [null, 0, 1, 2, 3];

/** A push token is the id of the Firebase installation, a colon and the secret. */
const getInstallationId = (pushToken = '') => /^([^:]+):/.exec(pushToken)?.[1];

async function getIpAddress(): Promise<string> {
  const response = await fetch(`${settings.IP_ECHO_URL}?format=json`);
  const { ip }: { ip: string } = await response.json();
  return ip;
}

/** The result of `load`; undefined while it is pending, and if it fails. */
function useAsyncResult(load: () => Promise<string>): string | undefined {
  const [result, setResult] = useState<string>();
  useEffect(() => {
    load().then(setResult, () => undefined);
  }, [load]);
  return result;
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View>
      <PageTitle startText={title} style={styles.title} />
      {children}
    </View>
  );
}

/** What support and testers need to know of this build, this device and this customer. */
export function DebugPageView({ navigation }: ScreenProps<'Debug'>) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { debugMode } = useAppSelector(selectCoreState);
  const { profile, access_token } = useAppSelector(selectUserState);
  const authUser = useAuthUser();
  const pushToken = useAsyncResult(messaging.getToken);
  const ipAddress = useAsyncResult(getIpAddress);
  const cleverTapId = useAsyncResult(cleverTap.getId);

  useEffect(() => {
    navigation.setParams({ startText: 'Debug', endText: 'Info' });
  }, [navigation]);

  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 20 }]}>
      <Section title="Config">
        <DebugItemView label="Environment" value={settings.ENV} />
        <DebugItemView label="Main Domain" value={settings.MAIN_DOMAIN} />
        <DebugItemView label="Bundle ID" value={deviceInfo.packageName} />
        <DebugItemView label="GTM Container ID" value={settings.ANDROID_GTM_ID} />
        <DebugItemView label="Firebase Project ID" value={firebaseApp.projectId} />
        <DebugItemView label="Firebase Installation ID" value={getInstallationId(pushToken)} />
      </Section>
      <Section title="Device">
        <DebugItemView label="Brand" value={deviceInfo.brand} />
        <DebugItemView label="Model" value={deviceInfo.model} />
        <DebugItemView label="Client ID" value={deviceInfo.uniqueId} />
        <DebugItemView label="CleverTap Profile ID" value={cleverTapId} />
        <DebugItemView label="IP Address" value={ipAddress} />
      </Section>
      {authUser && (
        <Section title="User">
          <DebugItemView label="tarvel ID" value={profile?.id} />
          <DebugItemView label="Firebase UID" value={authUser.uid} />
          <DebugItemView isSecret label="Access Token" value={access_token} />
        </Section>
      )}
      <Section title="Messaging">
        <DebugItemView isSecret label="FCM Token" value={pushToken} />
      </Section>
      <Section title="Debug Mode">
        <DebugItemView
          // The label begins with a Cyrillic letter.
          label={'\u0421urrent Level'}
          value={debugMode ?? `${remoteConfig.getNumber('flag_debug_mode')} (firebase)`}
        />
        <View style={styles.levels}>
          <Text style={styles.levelsLabel}>Set Debug Mode:</Text>
          {LEVELS.map((level) => (
            <ButtonSolid
              key={level}
              title={level === null ? 'Clear' : String(level)}
              backgroundColor="#fff"
              style={styles.level}
              textStyle={styles.levelText}
              onPress={() => dispatch(setDebugMode(level))}
            />
          ))}
        </View>
      </Section>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: 15 },
  title: { marginBottom: 15 },
  levels: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  levelsLabel: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  level: { minWidth: 30, padding: 6, borderWidth: 1, borderColor: colors.PRIMARY },
  levelText: { color: colors.PRIMARY },
});
