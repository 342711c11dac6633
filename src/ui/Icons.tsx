import type { ComponentPropsWithRef } from 'react';
import { StyleSheet } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import pictograms from '@/assets/pictograms.json';
import { colors } from './colors';
import { iconDrawings, type IconDrawing } from './iconDrawings';

export type IconName = keyof typeof pictograms | keyof typeof iconDrawings;

export interface IconProps extends Omit<ComponentPropsWithRef<typeof Svg>, 'children'> {
  /** A name that the set lacks leaves the box empty. */
  name: IconName | undefined;
}

const ICON_SVGS: Partial<Record<string, IconDrawing>> = {
  ...Object.fromEntries(
    Object.entries(pictograms).map(([name, outline]) => [
      name,
      { svg: <Path d={outline} />, viewBox: '0 0 24 24' },
    ]),
  ),
  ...iconDrawings,
};

/**
 * One icon of the app's set, fitted into `width` by `height`. `fill` and `stroke` colour it; logos
 * and badges are drawn without them and keep their own colours.
 */
export function Icons({
  name,
  width = 24,
  height = 24,
  fill,
  viewBox,
  style,
  ...props
}: IconProps) {
  const icon = name && ICON_SVGS[name];
  return (
    <Svg
      width={width}
      height={height}
      fill={fill ?? colors.PRIMARY}
      viewBox={viewBox || (icon ? icon.viewBox : undefined)}
      {...props}
      style={[styles.box, style]}
    >
      {icon && icon.svg}
    </Svg>
  );
}

const styles = StyleSheet.create({ box: { flexShrink: 0 } });
