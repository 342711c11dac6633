import type { ComponentPropsWithRef } from 'react';
import { Switch as PlatformSwitch } from 'react-native';
import { colors } from './colors';

/** In a browser the thumb of a switch that is on has a colour of its own. */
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
