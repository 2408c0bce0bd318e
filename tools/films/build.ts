/** Films that the simulated server has for the app, and stills: `npm run films`. Pages beside this file draw them. */
import { readFile, writeFile } from 'node:fs/promises';
import { launchBrowser } from '../flows/browser.ts';

/** In seconds. Without a length it is only a still. */
const films = [
  { page: 'streaks.html', name: 'sc_streaks_ftue', length: 5, still: 2.6, faces: [] },
  {
    page: 'experts.html',
    name: 'sc_prestige_ftue',
    length: 0,
    still: 0,
    faces: ['bot_bronze_dot', 'bot_silver_plus', 'bot_gold_bang'],
  },
  { page: 'tides.html', name: 'comms_sample', length: 5, still: 4, faces: ['image_word_wheel', 'comms_otto_sits'] },
];

const font = new URL('../../node_modules/@fontsource/gabarito/files/gabarito-latin-800-normal.woff2', import.meta.url);
const pictures = new URL('../../simulator/server/pictures/', import.meta.url);

type Film = {
  readonly length: number;
  readonly still: number;
  readonly font: string;
  readonly faces: readonly string[];
};
type Draw = (time: number, faces: readonly ImageBitmap[]) => void;

/** Runs in the page. Answers the still and the film, as addresses that hold the data. */
async function record({ faces: files, font: face, length, still }: Film): Promise<readonly string[]> {
  const { draw } = globalThis as unknown as { draw: Draw };
  document.fonts.add(await new FontFace('Gabarito', `url(data:font/woff2;base64,${face})`, { weight: '800' }).load());
  const open = async (file: string) => createImageBitmap(await (await fetch(`data:image/webp;base64,${file}`)).blob());
  const faces = await Promise.all(files.map(open));
  const canvas = document.querySelector('canvas')!;
  draw(still, faces);
  const picture = canvas.toDataURL('image/png');
  if (length === 0) return [picture];
  const mimeType = 'video/mp4;codecs=avc1.42E01E';
  const recorder = new MediaRecorder(canvas.captureStream(30), { mimeType, videoBitsPerSecond: 900_000 });
  const parts: Blob[] = [];
  recorder.addEventListener('dataavailable', ({ data }) => parts.push(data));
  const end = new Promise(resolve => recorder.addEventListener('stop', resolve));
  draw(0, faces);
  recorder.start();
  const begun = performance.now();
  for (let time = 0; time < length; time = (performance.now() - begun) / 1000) {
    draw(time, faces);
    await new Promise(requestAnimationFrame);
  }
  recorder.stop();
  await end;
  const reader = new FileReader();
  const read = new Promise(resolve => reader.addEventListener('load', resolve));
  reader.readAsDataURL(new Blob(parts));
  await read;
  return [picture, String(reader.result)];
}

const base64Of = async (file: URL) => (await readFile(file)).toString('base64');
const save = (file: string, address: string) =>
  writeFile(new URL(file, pictures), Buffer.from(address.slice(address.indexOf(',') + 1), 'base64'));

const browser = await launchBrowser();
for (const { faces, name, page: file, ...film } of films) {
  const page = await browser.newPage();
  await page.setContent(await readFile(new URL(file, import.meta.url), 'utf8'));
  const [still, moving] = await page.evaluate(record, {
    ...film,
    font: await base64Of(font),
    faces: await Promise.all(faces.map(face => base64Of(new URL(`${face}.webp`, pictures)))),
  });
  await save(`${name}.png`, still!);
  if (moving) await save(`${name}.mp4`, moving);
}
await browser.close();
