import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build, preview, type Rolldown } from 'vite';
import { answerHttp } from '@simulator/server/http';

/** The pages, by the scripts beside this file that they begin with. */
export const pages = ['empty', 'foundations', 'stores', 'app'] as const;
export type Page = (typeof pages)[number];

/** As on devices, what runs from the beginning is one piece. */
const codeSplitting = { groups: [{ name: 'start', tags: ['$initial' as const] }] };

/** Answers the page's scripts by the paths under which it loads them. */
async function buildPage(page: Page, root: string, folder: string) {
  const { output } = (await build({
    root,
    base: `/${page}/`,
    mode: 'production',
    define: { __DEV__: false },
    logLevel: 'error',
    build: {
      outDir: join(folder, page),
      modulePreload: false,
      rolldownOptions: {
        input: join(root, `tools/bench/start-up/${page}.ts`),
        output: { codeSplitting, entryFileNames: 'main.js' },
      },
    },
  })) as Rolldown.RolldownOutput;
  const body = '<body style="position: fixed; inset: 0; display: flex; margin: 0">';
  const html = `<!doctype html>${body}<script type="module" src="/${page}/main.js"></script></body>`;
  await writeFile(join(folder, page, 'index.html'), html);
  return output.flatMap(file => (file.type === 'chunk' ? [[`/${page}/${file.fileName}`, file] as const] : []));
}

/** Builds the pages as they would ship and serves them, with the game server beside them. */
export async function servePages(root: string, folder: string) {
  const scripts = await Promise.all(pages.map(page => buildPage(page, root, folder)));
  const server = await preview({
    root,
    logLevel: 'error',
    build: { outDir: folder },
    // The browser keeps them, and with them what it has compiled.
    preview: { port: 0, headers: { 'Cache-Control': 'max-age=3600' } },
    plugins: [
      {
        name: 'game-server',
        configurePreviewServer({ middlewares }) {
          middlewares.use((request, response, next) => {
            if (!answerHttp(request, response)) next();
          });
        },
      },
    ],
  });
  return { url: server.resolvedUrls!.local[0]!, scripts: new Map<string, Rolldown.OutputChunk>(scripts.flat()) };
}
