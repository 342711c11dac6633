interface Screen {
  isFocused: () => boolean;
  goBack: () => void;
}

/** Closes a screen that has done its work, unless she has closed or covered it meanwhile. */
export function leaveScreen({ isFocused, goBack }: Screen): void {
  if (isFocused()) goBack();
}
