/*
 * Shows the ways to contact the marketplace, followed by a text from the CMS. The rows are built
 * from settings and constants, so they appear at once and stay usable if the request fails. Only
 * the text at the end depends on the query: a spinner holds its place during the first load, and
 * nothing is shown if it is missing. Presses on the phone number and the chat button both go
 * through `open`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SUPPORT_CHAT_URL, SUPPORT_PHONE_URL } from '@/config/constants';
import { settings } from '@/config/settings';
import { links } from '@/platform/links';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { HtmlText } from '@/ui/HtmlText';
import { Icons, type IconName } from '@/ui/Icons';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useGetContentQuery } from '../cmsApi';

/**
 * A device may have no app for the link. The rejection is swallowed, so such a press does nothing
 * instead of leaving an unhandled promise.
 */
const open = (url: string) => void links.open(url).catch(() => undefined);

interface RowProps {
  icon: IconName;
  heading?: string;
  children: ReactNode;
}

/**
 * Without a heading there is a single item beside the icon, so the two are centred; with one, the
 * icon stays level with the heading at the top.
 */
const Row = ({ icon, heading, children }: RowProps) => (
  <View style={[styles.row, !heading && styles.centred]}>
    <Icons name={icon} width={24} height={24} fill={colors.MAIN_ACTION} />
    <View style={styles.facts}>
      {heading && <Text style={styles.heading}>{heading}</Text>}
      {children}
    </View>
  </View>
);

/** The marketplace's address, phone number and WhatsApp chat, and the text of its contacts page. */
export function ContactsInfo() {
  // Follows rotation: the HTML gets the window's width less 40, for example 320 of 360.
  const { width } = useWindowDimensions();
  const { data, isLoading } = useGetContentQuery('contacts');
  // The office address is one string with "|" between its lines, so "A|B" gives two lines below
  // the company's name. Each line is also its React key and must therefore be unique.
  return (
    <View style={styles.block}>
      <PageTitle startText="Reach" endText="Us" />
      <Row icon="location" heading="Location">
        {[settings.COMPANY_NAME, ...settings.OFFICE_ADDRESS.split('|')].map((line) => (
          <Text key={line} style={styles.text}>
            {line}
          </Text>
        ))}
      </Row>
      <HorizontalLine />
      <Row icon="phone" heading="Phone">
        <Pressable role="link" hitSlop={10} onPress={() => open(SUPPORT_PHONE_URL)}>
          <Text style={[styles.text, styles.link]}>{settings.SUPPORT_PHONE_TEXT}</Text>
        </Pressable>
      </Row>
      <Row icon="whatsapp">
        <ButtonSolid
          title="Chat on WhatsApp"
          backgroundColor="#25d366"
          onPress={() => open(SUPPORT_CHAT_URL)}
          style={styles.chat}
        />
      </Row>
      {isLoading && <LoadingSpinner />}
      {data?.content && <HtmlText html={data.content} style={TEXT} contentWidth={width - 40} />}
    </View>
  );
}

/**
 * Shared by the plain rows and the HTML, so that both look alike. It must stand before `styles`,
 * which reads it while the module loads.
 */
const TEXT = { fontSize: 14, lineHeight: 20, color: colors.PRIMARY } as const;

const styles = StyleSheet.create({
  block: { gap: 15 },
  row: { flexDirection: 'row', gap: 15 },
  centred: { alignItems: 'center' },
  facts: { flex: 1, alignItems: 'flex-start' },
  heading: { marginBottom: 5, fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  text: TEXT,
  link: { textDecorationLine: 'underline' },
  chat: { paddingVertical: 8, paddingHorizontal: 20, borderRadius: 20 },
});
