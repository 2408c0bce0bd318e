/** The one recipe behind every picture: a lit face on a darker back. Works on any outline. */
import type { Colour } from './colour.ts';
import { round } from './outline.ts';

type Size = readonly [width: number, height: number];

export interface Paint {
  /** One colour, two from top to bottom, or the `url(#…)` of a gradient that several pieces share. */
  face: Colour | Colour[];
  back?: Colour;
  /** How far the back shows below the face. */
  depth?: number;
  /** Opacity of the light along the upper edge and of the shade along the lower one. */
  light?: number;
  shade?: number;
  /** How thick both are. */
  lip?: number;
  /** A line all round. */
  rim?: Colour;
  rimWidth?: number;
  /** Thickens the outline, in its own units. */
  bold?: number;
  transform?: string;
  /** The scale of the outline, so that depths stay in points. */
  unit?: number;
}

let pieces = 0;

/** Ids must differ within one picture and repeat from build to build, so every picture counts its pieces from one. */
export function svg([width, height]: Size, content: () => string): string {
  pieces = 0;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content()}</svg>`;
}

/** A drawing that was made for a box of one size, in the middle of another. */
export function fit(content: string, [drawnWidth, drawnHeight]: Size, [width, height]: Size): string {
  const scale = Math.min(width / drawnWidth, height / drawnHeight);
  const place = `translate(${(width - drawnWidth * scale) / 2} ${(height - drawnHeight * scale) / 2}) scale(${scale})`;
  return scale === 1 ? content : `<g transform="${place}">${content}</g>`;
}

export const attribute = (name: string, value: string | number | undefined) => (value ? ` ${name}="${value}"` : '');

export function piece(outline: string, paint: Paint): string {
  const {
    face,
    back = '#000000',
    depth = 0,
    light = 0.5,
    shade = 0,
    lip = 2,
    rim,
    rimWidth = 0,
    bold,
    unit = 1,
  } = paint;
  pieces += 1;
  const id = `p${pieces}`;
  const [top = '', bottom = top] = [face].flat();
  const isShared = top.startsWith('url(');

  const down = (by: number) => `transform="translate(0 ${round(by / unit)})"`;
  const shape = (attributes: string) => `<use href="#${id}d" ${attributes}/>`;
  const line = (by: number) =>
    shape(
      `fill="${rim}" stroke="${rim}" stroke-width="${round((rimWidth * 2) / unit)}" stroke-linejoin="round" ${down(by)}`,
    );

  /** The sliver of the face that the same outline moved down (or up, for by < 0) leaves bare. */
  const edge = (name: string, by: number, colour: Colour, opacity: number) =>
    `<mask id="${id}${name}" maskUnits="userSpaceOnUse" x="-999" y="-999" width="2999" height="2999">` +
    `${shape('fill="#fff"')}${shape(down(by))}</mask>` +
    shape(`fill="${colour}" fill-opacity="${opacity}" mask="url(#${id}${name})"`);

  const gradient =
    `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">` +
    `<stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`;
  const thicker = bold ? ` stroke="${top}" stroke-width="${bold}" stroke-linejoin="round"` : '';

  return [
    `<g${attribute('transform', paint.transform)}><defs><path id="${id}d" d="${outline}"/></defs>`,
    isShared ? '' : gradient,
    rim ? line(0) + line(depth) : '',
    depth ? shape(`fill="${back}" ${down(depth)}`) + shape(`fill="${back}" ${down(depth / 2)}`) : '',
    shape(`fill="${isShared ? top : `url(#${id})`}"${thicker}`),
    shade ? edge('s', -lip, back, shade) : '',
    light ? edge('l', lip, '#fff', light) : '',
    '</g>',
  ].join('');
}
