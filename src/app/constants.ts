/** The name under which the phone's app framework knows the root component. */
export const APP_NAME = 'tarvel';
