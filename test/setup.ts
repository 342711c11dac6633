Object.assign(globalThis, (globalThis as unknown as { nodeGlobals: object }).nodeGlobals);
