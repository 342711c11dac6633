/** The body of a request with a JPEG file of this device as its part "file". */
export async function createPhotoForm(path: string, name: string): Promise<FormData> {
  const form = new FormData();
  form.append('file', { uri: path, type: 'image/jpeg', name });
  return form;
}
