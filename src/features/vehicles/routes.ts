import type { Screens } from '@/navigation/routes';

/** Whether a service kit has the car maker's own parts. */
export type KitOrigin = 'oem' | 'aftermarket';

export type VehiclesRoutes = {
  Garage: undefined;
  ServiceKits: {
    modificationId: number;
    origin: KitOrigin;
    /** What the header's share button shares; the screen sets both. */
    shareUrl?: string;
    shareTitle?: string;
  };
};

export const vehiclesScreens = {
  Garage: async () => (await import('./GaragePage')).GaragePage,
  ServiceKits: async () => (await import('./ServiceKitsPage')).ServiceKitsPage,
} satisfies Partial<Screens<keyof VehiclesRoutes>>;
