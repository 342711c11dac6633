import { deviceStorage } from '@/platform/deviceStorage';

const KEY = 'number_plate';

/** The last plate for which a car was found. */
export const getLastNumberPlate = () => deviceStorage.getString(KEY);

export const saveLastNumberPlate = (plate: string) => deviceStorage.set(KEY, plate);

export const forgetLastNumberPlate = () => deviceStorage.remove(KEY);
