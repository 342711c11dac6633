// Prints how many seconds the phone's bundle takes to its first screen, with mocked native modules.
import { startBackend } from '../../backend/startBackend';
import { startPhone } from '../phone/startPhone.mjs';

function fail(error: unknown) {
  console.error(error);
  process.exit(1);
}

async function timePhoneStart(bundle: string) {
  const backend = await startBackend();
  const start = performance.now();
  const phone = startPhone(bundle, { backendUrl: backend.url, onError: fail });
  phone.open();
  while (!phone.find('SKIP')) await new Promise((resolve) => setTimeout(resolve));
  console.log((performance.now() - start) / 1000);
  process.exit();
}

void timePhoneStart(process.argv[2] ?? '');
