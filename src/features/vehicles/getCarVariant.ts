import type { GarageCar } from '@/api/records/vehicles';

/** Tells a saved car from others of its model line, as "1.2 VXi/Petrol". */
export const getCarVariant = ({ modification_name, type_engine }: GarageCar): string =>
  [modification_name, type_engine].filter(Boolean).join('/');
