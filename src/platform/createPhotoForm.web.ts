/** A browser's `FormData` takes the content of a file, not its path. */
export async function createPhotoForm(path: string, name: string): Promise<FormData> {
  const content = await (await fetch(path)).blob();
  const form = new FormData();
  form.append('file', new Blob([content], { type: 'image/jpeg' }), name);
  return form;
}
