import { lazy, Suspense, type ComponentType } from 'react';

const PAUSE_MS = 3000;

async function loadUntilDone<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
  }
}

/** `React.lazy` that retries until the code is loaded, and renders nothing meanwhile. */
export function lazyComponent<Props extends object>(load: () => Promise<ComponentType<Props>>) {
  const Part = lazy(async () => ({ default: await loadUntilDone(load) }));
  return function LoadedLater(props: Props) {
    return (
      <Suspense fallback={null}>
        <Part {...props} />
      </Suspense>
    );
  };
}
