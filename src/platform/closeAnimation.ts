/** The `animationType` with which a full-screen modal closes. */
export const CLOSE_ANIMATION = 'fade';
