import { askForFiles } from './askForFiles.web';
import { toMediaFile } from './mediaFiles.web';
import type { MediaPicker } from './mediaPicker';
import { standInState } from './standIns.web';

async function pick(accept: string, most = 1) {
  const chosen =
    standInState.files === undefined ? await askForFiles(accept, most > 1) : standInState.files;
  return chosen && Promise.all(chosen.slice(0, most).map(toMediaFile));
}

const pickOne = async (accept: string) => (await pick(accept))?.[0] ?? null;

export const mediaPicker: MediaPicker = {
  pickPhoto: () => pickOne('image/*'),
  takePhoto: () => pickOne('image/*'),
  pickVideo: () => pickOne('video/*'),
  pickSeveral: (most) => pick('image/*,video/*', most),
};
