import type { ComponentProps } from 'react';
import { colors } from './colors';
import { Icons } from './Icons';

type Props = Pick<ComponentProps<typeof Icons>, 'style'> & { width?: number };

/** Stands after a text that opens something. */
export const DownArrow = ({ width = 9, style }: Props) => (
  <Icons
    name="arrow-select"
    viewBox="6 8.5 12 7.5"
    width={width}
    height={(width * 5) / 8}
    fill={colors.PRIMARY}
    style={style}
  />
);
