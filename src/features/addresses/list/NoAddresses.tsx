import type { ComponentProps } from 'react';
import { EmptyList } from '@/ui/EmptyList';

type Props = Omit<ComponentProps<typeof EmptyList>, 'title' | 'text' | 'buttonTitle'>;

/** Stands in the list's place while there are no addresses to show. */
export const NoAddresses = (props: Props) => (
  <EmptyList
    title="No Address Added"
    text="Save delivery address here and select it during Checkout"
    buttonTitle="ADD ADDRESS NOW"
    {...props}
  />
);
