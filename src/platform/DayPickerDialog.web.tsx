/** The browser's day picker brings its own dialog. */
export const DayPickerDialog = () => null;
