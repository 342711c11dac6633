// Copies the phone number formats of India and Ukraine from libphonenumber-js into src/assets. So the app
// doesn't contain those of the whole world. Run it after updating the library.
import { createRequire } from 'node:module';
import { writeFileSync } from 'node:fs';

const { version, countries } = createRequire(import.meta.url)(
  'libphonenumber-js/metadata.max.json',
);
const { IN, UA } = countries;
const plans = { version, countries: { IN, UA } };
writeFileSync('src/assets/phoneNumbers.json', `${JSON.stringify(plans, null, 2)}\n`);
