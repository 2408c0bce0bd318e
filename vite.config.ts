import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { gameServer } from './simulator/server/plugin.ts';
import { standardDecorators } from './tools/vite/standard-decorators.ts';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

/** A library's browser variant comes first, in its own files too. */
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

/** Libraries that import `react-native` themselves. */
const nativeLibraries =
  /node_modules\/(@react-navigation|@react-native-picker|react-native-(?!web)|@react-native-async-storage)/;

export default defineConfig({
  plugins: [standardDecorators(), gameServer()],
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: here('./simulator/react-native/index.ts') },
      { find: /^react-native-webview$/, replacement: here('./simulator/react-native/WebView.tsx') },
      { find: /^@react-native-picker\/picker$/, replacement: here('./simulator/react-native/Picker.tsx') },
      // Of the stack library, which asks for it by this path.
      { find: /^\.\/CardContent\.js$/, replacement: here('./simulator/react-native/CardContent.tsx') },
      { find: '@react-native/assets-registry/registry', replacement: 'react-native-web/asset-registry' },
      { find: /^@\//, replacement: here('./src/') },
      { find: /^@simulator\//, replacement: here('./simulator/') },
    ],
    extensions,
    mainFields: ['browser', 'module', 'main'],
  },
  define: { __DEV__: true },
  optimizeDeps: {
    // Left to the alias above, so that libraries and the app share one copy of it.
    exclude: ['react-native'],
    // What the alias leads to is searched for libraries as well: one found late would reload the first visit's page.
    entries: ['*.html', 'simulator/react-native/index.ts'],
    rolldownOptions: { resolve: { extensions } },
  },
  build: { assetsInlineLimit: 0 },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'simulator/**/*.test.{ts,tsx}', 'tools/**/*.test.ts'],
    // What passing tests write, development logs above all, would bury the failures.
    silent: 'passed-only',
    // Half the time of processes.
    pool: 'threads',
    // A module that has not changed is compiled once, not in each run.
    fsModuleCache: true,
    // Many tests start the whole app; a busy machine takes its time over that.
    testTimeout: 120_000,
    hookTimeout: 30_000,
    globalSetup: './tools/test/featureNeeds.ts',
    setupFiles: [
      './tools/test/beginAt.ts',
      './tools/device/likeHermes.ts',
      './tools/vite/testSetup.ts',
      './tools/test/setup.ts',
    ],
    alias: [
      // Its other half asks for the real React Native.
      { find: /^react-native-svg$/, replacement: 'react-native-svg/lib/module/index.js' },
      // The device's storage, in memory.
      {
        find: /^@react-native-async-storage\/async-storage$/,
        replacement: '@react-native-async-storage/async-storage/jest',
      },
    ],
    server: { deps: { inline: [nativeLibraries] } },
  },
});
