/** What goes round the sun. */
import { outlines, round } from './outline.ts';
import { piece } from './piece.ts';

export const ball = (x: number, y: number, r: number) => outlines.round(x - r, y - r, r * 2, r * 2);

export const planet = (x: number, y: number, r: number, face: string[], back: string) =>
  piece(ball(x, y, r), { face, back, depth: r * 0.13, light: 0.5, lip: r * 0.09 });

/** A planet inside its ring: the half behind it is drawn first. */
export const ringed = (x: number, y: number, r: number, face: string[], back: string, band: string) => {
  // Both halves join the same two end points, 3.5 r apart, which is the full width of the ellipse.
  // Sweep 1 goes over the top and sweep 0 along the bottom, so the planet covers the first half
  // and is crossed by the second.
  const half = (sweep: 0 | 1) =>
    `<path d="M${-r * 1.75} 0A${r * 1.75} ${r * 0.52} 0 0 ${sweep} ${r * 1.75} 0" fill="none" stroke="${band}" stroke-width="${round(r * 0.24)}" stroke-linecap="round"/>`;
  // Comes after the planet, because the face would hide it, and before the front half of the ring.
  const light = `<path d="M${-r * 0.8} ${-r * 0.3}Q0 ${-r * 0.1} ${r * 0.86} ${-r * 0.34}" fill="none" stroke="#fff" stroke-opacity=".28" stroke-width="${round(r * 0.16)}" stroke-linecap="round"/>`;
  return `<g transform="translate(${x} ${y}) rotate(-18)">${half(1)}${planet(0, 0, r, face, back)}${light}${half(0)}</g>`;
};
