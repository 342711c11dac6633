import { askForFiles } from './askForFiles.web';
import { toMediaFile } from './mediaFiles.web';
import type { MediaPicker } from './mediaPicker';
import { standInState } from './standIns.web';
import { coverApp } from './systemScreen.web';

const choose = async (accept: string, isMultiple: boolean) =>
  standInState.files === undefined ? askForFiles(accept, isMultiple) : standInState.files;

async function pick(accept: string, most = 1) {
  const chosen = await coverApp(() => choose(accept, most > 1));
  return chosen && Promise.all(chosen.slice(0, most).map(toMediaFile));
}

const pickOne = async (accept: string) => (await pick(accept))?.[0] ?? null;

export const mediaPicker: MediaPicker = {
  pickPhoto: () => pickOne('image/*'),
  takePhoto: () => pickOne('image/*'),
  pickVideo: () => pickOne('video/*'),
  pickSeveral: (most) => pick('image/*,video/*', most),
};
