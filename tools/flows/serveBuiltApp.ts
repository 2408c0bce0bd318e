import { createReadStream, existsSync, mkdtempSync, rmSync, statSync } from 'node:fs';
import type { Server } from 'node:http';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { build, createServer, type Plugin, type ViteDevServer } from 'vite';

const kTypes: Record<string, string> = {
  '.css': 'text/css',
  '.flac': 'audio/flac',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Answers with what was built, before the dev server compiles it again. */
const builtFiles = (folder: string): Plugin => ({
  name: 'built-files',
  configureServer(server) {
    server.middlewares.use((request, response, next) => {
      const path = new URL(request.url ?? '/', 'http://localhost').pathname;
      const file = join(folder, path === '/' ? 'index.html' : path);
      if (!file.startsWith(folder) || !existsSync(file) || !statSync(file).isFile()) return next();
      response.setHeader('Content-Type', kTypes[extname(file)] ?? 'application/octet-stream');
      createReadStream(file).pipe(response);
    });
  },
});

const isOfPanel = (path: string) => /\/simulator\/panel\/|\/index\.html/.test(path);

/**
 * Few files in place of six hundred, whose modules still run only when they are asked for. The panel has one of its own:
 * its styles are for the page around the app.
 */
const output = {
  strictExecutionOrder: true,
  codeSplitting: {
    groups: [
      { name: 'start', tags: ['$initial' as const], test: (path: string) => !isOfPanel(path), priority: 2 },
      { name: 'panel', test: isOfPanel, priority: 1 },
      { name: 'later' },
    ],
  },
};

/**
 * The app and its simulator as they are now, built once: each visit then loads a few files in place of two thousand
 * modules, and nothing is compiled while a flow waits. The game server runs beside it.
 */
export async function serveBuiltApp(root: string): Promise<ViteDevServer> {
  const folder = mkdtempSync(join(tmpdir(), 'site-'));
  process.once('exit', () => rmSync(folder, { recursive: true }));
  await build({
    root,
    logLevel: 'error',
    build: {
      outDir: folder,
      // Half as much for each flow's browser to read.
      minify: true,
      modulePreload: false,
      rolldownOptions: { input: ['index.html', 'app.html'].map(page => join(root, page)), output },
    },
  });
  const server = await createServer({
    root,
    // In the usual place it would take the libraries away from a dev server that is open beside it.
    cacheDir: join(folder, 'cache'),
    logLevel: 'error',
    plugins: [builtFiles(folder)],
    optimizeDeps: { noDiscovery: true },
    server: { port: 0, hmr: false, watch: null },
  });
  // Closed after a pause, a connection would reset the request that a busy flow sends on it in the same moment.
  (server.httpServer as Server).keepAliveTimeout = 0;
  return server.listen();
}
