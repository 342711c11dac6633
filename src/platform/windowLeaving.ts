/** The `animationType` with which a full-screen modal closes. */
export const WINDOW_LEAVING = 'fade';
