import type { ImagePicker } from './imagePicker';
import { outside } from './standIns.web';

function askForFile(): Promise<File | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.[0] ?? null));
    input.addEventListener('cancel', () => resolve(null));
    input.click();
  });
}

/** The address of a photo, which ends with its name, as on a phone. */
export async function choosePhoto(): Promise<string> {
  const file = outside.photo === undefined ? await askForFile() : outside.photo;
  if (!file) throw new Error('User cancelled image selection');
  return `${URL.createObjectURL(file)}#/${encodeURIComponent(file.name)}`;
}

async function describe(path: string, width = 800, height = 800) {
  const { size } = await (await fetch(path)).blob();
  return { path, width, height, size };
}

/** There is no cropper: a photo stays whole and counts as cut to size. */
export const imagePicker: ImagePicker = {
  pick: async ({ width, height }) => describe(await choosePhoto(), width, height),
  crop: (path, { width, height }) => describe(path, width, height),
};
