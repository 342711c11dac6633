import { deviceStorage } from '@/platform/deviceStorage';

export type ViewMode = 'grid' | 'table';

/** How many parts a page shows. */
export const PAGE_LIMITS = { grid: 8, table: 50 } satisfies Record<ViewMode, number>;

const KEY = 'wishlist_view_mode';

/** How the customer last looked at a list on this device. */
export const getViewMode = (): ViewMode =>
  deviceStorage.getString(KEY) === 'table' ? 'table' : 'grid';

export const saveViewMode = (mode: ViewMode) => deviceStorage.set(KEY, mode);
