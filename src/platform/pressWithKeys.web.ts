/** The controls that each key should press, but doesn't in React Native for Web. */
const PRESSED_BY: Partial<Record<string, string>> = {
  Enter: '[role=link]:not(a)',
  ' ': '[role=combobox], [role=radio], [role=tab]',
};

/** Lets links, dropdowns and the like be pressed with the keys that are usual for them. */
export function pressWithKeys(): void {
  const press = (event: KeyboardEvent) => {
    const { target, key, repeat } = event;
    const controls = PRESSED_BY[key];
    if (!controls || repeat || !(target instanceof HTMLElement) || !target.matches(controls))
      return;
    // The space bar would scroll.
    event.preventDefault();
    target.click();
  };
  document.addEventListener('keydown', press, { capture: true });
}
