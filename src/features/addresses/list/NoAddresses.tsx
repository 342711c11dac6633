import type { ComponentProps } from 'react';
import { EmptyList } from '@/ui/EmptyList';

type Props = Omit<ComponentProps<typeof EmptyList>, 'title' | 'text' | 'buttonTitle'>;

/** Shown while the list of shipping addresses is empty, loading or failed to load. */
export const NoAddresses = (props: Props) => (
  <EmptyList
    title="No Address Added"
    text="Save delivery address here and select it during Checkout"
    buttonTitle="ADD ADDRESS NOW"
    {...props}
  />
);
