import { askForFiles } from './askForFiles.web';
import type { ImagePicker } from './imagePicker';
import { keepFile } from './mediaFiles.web';
import { standInState } from './standIns.web';
import { coverApp } from './systemScreen.web';

/** Resolves to the URL of a photo. It ends with the file's name, as on a phone. */
export async function choosePhoto(): Promise<string> {
  const file =
    standInState.photo === undefined ? (await askForFiles('image/*'))?.[0] : standInState.photo;
  if (!file) throw new Error('User cancelled image selection');
  return keepFile(file, file.name);
}

async function describe(path: string, width = 800, height = 800) {
  const { size } = await (await fetch(path)).blob();
  return { path, width, height, size };
}

/** There is no cropper: a photo stays whole, but reports the requested size. */
export const imagePicker: ImagePicker = {
  pick: async ({ width, height }) => describe(await coverApp(choosePhoto), width, height),
  crop: (path, { width, height }) => coverApp(() => describe(path, width, height)),
};
