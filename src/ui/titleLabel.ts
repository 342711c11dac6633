import type { ReactNode } from 'react';

/** What a screen reader calls a sheet under a two-part title. */
export const titleLabel = (...parts: ReactNode[]) =>
  parts.filter((part) => typeof part === 'string' && part).join(' ');
