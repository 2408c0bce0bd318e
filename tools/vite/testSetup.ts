import { afterEach } from 'vitest';

if (globalThis.document) {
  const { cleanup, configure } = await import('@testing-library/react');
  afterEach(cleanup);
  // What shows may have to be compiled first, on a machine that is busy with other things.
  configure({ asyncUtilTimeout: 60_000 });

  // Node's own cannot send the events of jsdom.
  const { jsdom } = globalThis as { jsdom?: { window: Pick<typeof globalThis, 'WebSocket'> } };
  if (jsdom) globalThis.WebSocket = jsdom.window.WebSocket;

  // jsdom lays nothing out, so nothing ever changes its size.
  globalThis.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
}
