/** Opens the browser's dialog for choosing files. Resolves to null if the dialog is closed. */
export function askForFiles(accept: string, isMultiple = false): Promise<File[] | null> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple: isMultiple });
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.length ? [...input.files] : null));
    input.addEventListener('cancel', () => resolve(null));
    input.click();
  });
}
