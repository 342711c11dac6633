/*
 * Stands in for two photo recognition services, one for number plates and one for part categories.
 * Both first pass the upload to `lookAtPhoto`, which throws, waits or returns the name with two
 * flags, and then build their reply from these.
 */
import { Hono, type Context } from 'hono';
import { HttpError } from '../HttpError';
import { readTerm } from '../lookwell/readTerm';
import { PLATES } from '../seeds/plates';
import type { World } from '../world';

const SLOW_MS = 4000;
const DEFAULT_CATEGORY = 'Brake Pads';

/**
 * Both services read the photo's file name instead of the photo. "unsure" in it gives a result with
 * low confidence, "nothing" an empty result, "slow" a late response and "failing" an error.
 */
async function lookAtPhoto(c: Context) {
  const { file } = await c.req.parseBody();
  // `parseBody` gives a string for a plain text field and undefined for a missing one; both are
  // refused here.
  if (!(file instanceof File)) throw new HttpError(400, 'BadRequest', 'There is no photo');
  const name = file.name.replace(/\.\w+$/, '');
  if (name.includes('failing')) {
    throw new HttpError(500, 'ServerError', 'The photo could not be processed');
  }
  if (name.includes('slow')) await new Promise((resolve) => setTimeout(resolve, SLOW_MS));
  return { name, isEmpty: name.includes('nothing'), isSure: !name.includes('unsure') };
}

export const recognitionRoutes = ({ catalogue }: World) =>
  new Hono()
    .post('/recognize', async (c) => {
      const { name, isEmpty, isSure } = await lookAtPhoto(c);
      // "plate-MH12AB1234" gives "MH12AB1234". Without a match, `exec` returns null, the empty
      // array takes its place and the known car's plate is the default.
      const [plate = PLATES.knownCar] = /[A-Z]{2}\d{1,2}[A-Z]{1,3}\d{4}/.exec(name) ?? [];
      return c.json({
        numberplate: isEmpty ? '' : plate,
        confidence: isEmpty ? 0 : isSure ? 0.97 : 0.41,
        is_valid_format: !isEmpty && isSure,
        processing_time_ms: 180,
        type: isEmpty ? 'none' : 'car',
      });
    })
    .post('/predict', async (c) => {
      const { name, isEmpty, isSure } = await lookAtPhoto(c);
      const { facts } = readTerm(catalogue, name);
      const category = catalogue.categories.find(({ id }) => id === facts.category);
      // A name without a known category still gives a result, the default one. Only "nothing"
      // empties it.
      const result = isEmpty ? '' : (category?.name ?? DEFAULT_CATEGORY);
      const confidence = isEmpty ? 0 : isSure ? 0.93 : 0.38;
      // An empty result is falsy, so it gets no scoring entry.
      const scoring = result ? [{ alias: result, score: confidence }] : [];
      return c.json({ result, confidence, scoring });
    });
