/** The whole app in a browser: dev server, simulated device and game server in this one process. */
import { createServer } from 'vite';

const { PORT, CI, DISPLAY, WAYLAND_DISPLAY } = process.env;
const hasBrowser = !CI && (process.platform !== 'linux' || Boolean(DISPLAY ?? WAYLAND_DISPLAY));

const server = await createServer({
  server: { port: Number(PORT ?? 5173), strictPort: Boolean(PORT), open: hasBrowser },
});
await server.listen();
server.printUrls();
