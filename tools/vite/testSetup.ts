import { afterEach } from 'vitest';

if (globalThis.document) {
  const { cleanup } = await import('@testing-library/react');
  afterEach(cleanup);

  // jsdom lays nothing out, so nothing ever changes its size.
  globalThis.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
}
