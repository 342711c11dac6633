import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { fonts } from './fonts';
import { Icons } from './Icons';
import { Pressable } from './Pressable';
import { Text } from './Text';
import { Title } from './Title';
import { TitleEnd } from './TitleEnd';
import { TooltipView } from './TooltipView';

interface Props {
  startText?: string;
  /** The words that stand out, or an element drawn as it comes. */
  endText?: ReactNode;
  slim?: boolean;
  /** Puts the end text under the start text. */
  secondLine?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** An explanation, opened by an icon after the title. */
  info?: string;
  /** Adds a control that goes back one screen. */
  canGoBack?: boolean;
  backComponent?: () => ReactNode;
  /** Adds a link at the right. */
  rightText?: string;
  onPressRightText?: () => void;
  style?: StyleProp<ViewStyle>;
}

function BackControl({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  return (
    <Pressable role="button" aria-label="Close" hitSlop={20} onPress={navigation.goBack}>
      {children}
    </Pressable>
  );
}

/** The heading of a screen, a sheet or a dialog. */
export function PageTitle({
  startText = '',
  endText,
  slim,
  secondLine = false,
  textStyle,
  info,
  canGoBack = false,
  backComponent,
  rightText,
  onPressRightText,
  style,
}: Props) {
  return (
    <View style={[styles.row, style]}>
      <View style={styles.title}>
        <View accessible role="heading" style={secondLine ? styles.stackedWords : styles.words}>
          <Title slim={slim} style={textStyle}>{`${startText} `}</Title>
          {typeof endText === 'string' ? (
            <TitleEnd slim={slim} style={textStyle}>
              {endText}
            </TitleEnd>
          ) : (
            endText
          )}
        </View>
        {info && (
          <TooltipView
            message={info}
            width={22}
            height={22}
            color={colors.MENU_ICON}
            style={styles.info}
          />
        )}
      </View>
      {canGoBack && (
        <BackControl>
          {backComponent?.() ?? <Icons name="cross" width={20} height={20} fill={colors.PRIMARY} />}
        </BackControl>
      )}
      {rightText && (
        <Pressable role="link" hitSlop={15} onPress={onPressRightText}>
          <Text style={styles.link}>{rightText}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 15,
  },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  stackedWords: { flexShrink: 1 },
  info: { marginLeft: 4 },
  link: {
    fontSize: 14,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textAlign: 'right',
    textDecorationLine: 'underline',
  },
});
