import type { ComponentPropsWithRef } from 'react';
import { Switch as PlatformSwitch } from 'react-native';
import { colors } from './colors';

/** In a browser, `thumbColor` colours only a switch that is off: a switch that is on needs this property. */
const BROWSER_THUMB = { activeThumbColor: colors.PRIMARY };

/** The platform's switch in the app's colours. */
export const Switch = (props: ComponentPropsWithRef<typeof PlatformSwitch>) => (
  <PlatformSwitch
    accessible
    trackColor={{ true: colors.MAIN_ACTION, false: colors.INPUT_BORDER }}
    thumbColor={props.value ? colors.PRIMARY : colors.OEM_LABEL_BACKGROUND}
    {...BROWSER_THUMB}
    {...props}
  />
);
