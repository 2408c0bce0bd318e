import { readFile } from 'node:fs/promises';
import { playerById } from '../players';
import { answer, refuse, service } from '../service';

const files = import.meta.glob('../pictures/*', { query: '?url' });
const types: Record<string, string> = {
  svg: 'image/svg+xml',
  webp: 'image/webp',
  png: 'image/png',
  jpg: 'image/jpeg',
};

const serve = async (file: string) => {
  if (!(`../pictures/${file}` in files)) return refuse(404, { message: `There is no picture ${file}` });
  const type = types[file.split('.').pop() ?? ''] ?? 'application/octet-stream';
  return answer(await readFile(new URL(`../pictures/${file}`, import.meta.url)), {
    headers: { 'Content-Type': type, 'Cache-Control': 'max-age=86400' },
  });
};

export default service({
  title: 'Pictures',
  routes: {
    'GET pictures/:file': ({ params: { file = '' } }) => serve(file),
    'GET hubix/users/profile_picture': ({ query: { id = '' } }) => serve(playerById(id)?.picture ?? ''),
  },
});
