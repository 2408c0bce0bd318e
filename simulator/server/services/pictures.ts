import { readFile } from 'node:fs/promises';
import { playerById } from '../players';
import { sentPictures } from '../sentPictures';
import { answer, refuse, service, type Request } from '../service';

const files = import.meta.glob('../pictures/*', { query: '?url' });
const types: Record<string, string> = {
  svg: 'image/svg+xml',
  webp: 'image/webp',
  png: 'image/png',
  jpg: 'image/jpeg',
  mp4: 'video/mp4',
};

/** A picture in the size that is asked for, so that devices decode no more than they show. */
const serve = async (file: string, { width, height }: Request['query']) => {
  const sent = sentPictures.now.get(file);
  if (sent) return answer(sent, { headers: { 'Content-Type': 'image/jpeg', 'Cache-Control': 'max-age=86400' } });
  if (!(`../pictures/${file}` in files)) return refuse(404, { message: `There is no picture ${file}` });
  const type = types[file.split('.').pop() ?? ''] ?? 'application/octet-stream';
  const whole = await readFile(new URL(`../pictures/${file}`, import.meta.url));
  return answer(file.endsWith('.svg') ? whole : await resize(whole, Number(width), Number(height)), {
    headers: { 'Content-Type': type, 'Cache-Control': 'max-age=86400' },
  });
};

const kLargest = 1024;
async function resize(picture: Buffer, width: number, height: number): Promise<Buffer> {
  if (!(width > 0 && height > 0 && Math.max(width, height) <= kLargest)) return picture;
  const { default: sharp } = await import('sharp');
  return sharp(picture)
    .resize(Math.round(width), Math.round(height), { withoutEnlargement: true })
    .webp({ quality: 95 })
    .toBuffer();
}

/** Where addresses end in the scale of the screen. Whole pictures have three pixels a point. */
export async function serveInScale(file: string, prefix = '') {
  const [, name, scale, type = ''] = /^(\w+)@([23])x\.(png|webp)$/.exec(file) ?? [];
  const path = `../pictures/${prefix}${name}.webp`;
  if (!(path in files)) return refuse(404, { message: `There is no picture ${prefix}${file}` });
  const { default: sharp } = await import('sharp');
  const whole = sharp(await readFile(new URL(path, import.meta.url)));
  const { width } = await whole.metadata();
  const picture = scale === '3' ? whole : whole.resize(Math.round((width * 2) / 3));
  return answer(await picture.toFormat(type === 'png' ? 'png' : 'webp').toBuffer(), {
    headers: { 'Content-Type': types[type]!, 'Cache-Control': 'max-age=86400' },
  });
}

/** Offers wear pictures that the app has, too. */
const ownFiles = import.meta.glob('/src/assets/img/{bg_,image_redirection_}*', { query: '?url' });

async function serveOwn(path: string) {
  if (!(path in ownFiles)) return refuse(404, { message: `There is no picture ${path}` });
  return answer(await readFile(new URL(`../../..${path}`, import.meta.url)), {
    headers: { 'Content-Type': 'image/webp', 'Cache-Control': 'max-age=86400' },
  });
}

/** The app asks for each by edition and by what the cell says; here all of an edition look the same. */
function serveForEdition(file: string) {
  const [, background] = /^(bg_migration_cell_lorimo[12])/.exec(file) ?? [];
  const logo = file.includes('lorimo1') ? 'image_redirection_lorimo1' : 'image_redirection_lrm2sunset';
  return serveOwn(`/src/assets/img/${background ?? logo}.webp`);
}

export default service({
  title: 'Pictures',
  routes: {
    'GET pictures/:file': ({ params: { file = '' }, query }) => serve(file, query),
    'GET editions/:file': ({ params: { file = '' } }) => serveForEdition(file),
    'GET offers/:file': ({ params: { file = '' } }) =>
      serveOwn(`/src/assets/img/${file.replace(/@[23]x\.png$/, '')}.webp`),
    // Their addresses end in the scale at which they are drawn.
    'GET events/:file': ({ params: { file = '' } }) => serve(file.replace(/@[23]x\.png$/, '.webp'), {}),
    // Each in three sizes, with or without a banner: here all of a club look the same.
    'GET clubs/:file': ({ params: { file = '' } }) =>
      serveInScale(file.replace(/(_withbanner)?_(large|medium|small)@/, '@'), 'club_'),
    'GET frames/:file': ({ params: { file = '' } }) => serveInScale(file.replace('_lrm3@', '@')),
    'GET wheel/pictures/:file': ({ params: { file = '' }, query }) => serve(file.replace(/@3x\.png$/, '.webp'), query),
    'GET badges/:file': ({ params: { file = '' } }) => serveInScale(file),
    'GET season/:season/:file': ({ params: { file = '', season = '' } }) => serveInScale(file, `season_${season}_`),
    'GET tiles/:file': ({ params: { file = '' }, query }) => serve(file, query),
    'GET stickers/:file': ({ params: { file = '' }, query }) => serve(file, query),
    'GET hubix/users/profile_picture': ({ query }) => serve(playerById(query.id ?? '')?.picture ?? '', query),
  },
});
