import { afterEach } from 'vitest';

/** In milliseconds. */
const kFrame = 16;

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
} else {
  // Node draws no frames, but boards wait for one, also where they open after their test has ended.
  globalThis.requestAnimationFrame = run => Number(setTimeout(() => run(performance.now()), kFrame));
  globalThis.cancelAnimationFrame = id => clearTimeout(id);
}
