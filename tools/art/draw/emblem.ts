/** A plate with a sign on it, or the sign alone: most small pictures. */
import type { Look } from '../look.ts';
import { mix, tones } from './colour.ts';
import { outlines } from './outline.ts';
import { piece } from './piece.ts';
import { sign } from './sign.ts';
import { textWidth, write } from './tile.ts';

/** `look` with the tones of its one colour wherever it names none of its own. */
function painted(look: Look) {
  const own = tones(look.colour);
  // Without a plate the sign itself wears the face colours. The ink of `tones` is meant to stand
  // out on a plate and would be plain white for a dark colour.
  const bare = { ink: own.face, inkBack: own.back, inkLight: 0.55 };
  // `look` is spread last, so its own values win over the derived ones.
  return look.plate ? { ...own, ...look } : { ...bare, ...look };
}

type Painted = ReturnType<typeof painted>;

function plate(look: Painted, unit: number, depth: number, sunk: number): string {
  const [width, height] = look.size;
  const rim = (look.rimWidth ?? 0) * unit;
  const face = 'face' in look && look.face ? look.face : [];
  // Pressing moves the top down by `sunk` and takes as much from the depth, so the foot stays
  // where it was. With a depth of 7, the face sinks 5.25 and 1.75 of the back remains.
  return piece(outlines[look.plate!](rim, rim + sunk, width - rim * 2, height - rim * 2 - depth), {
    face: look.pressed ? face.map(colour => mix(colour, '#000000', 0.12)) : face,
    back: look.back,
    depth: depth - sunk,
    light: look.pressed ? 0 : (look.light ?? 0.45),
    shade: look.shade ?? 0.25,
    lip: Math.max(0.5, unit * 0.035),
    rim: look.rim,
    rimWidth: rim,
  });
}

/** The glyph as a piece of its own, centred on the plate's face. */
function glyph(look: Painted, unit: number, depth: number, sunk: number): string {
  const [width, height] = look.size;
  const size = unit * (look.scale ?? (look.plate ? 0.6 : 0.9));
  const signDepth = unit * (look.inkDepth ?? 0.035);
  const left = (width - size) / 2;
  // Centres sign and thickness together on the face. On a plate of 100 by 100 with the default
  // sizes: (100 - 7 - 60 - 3.5) / 2 = 14.75.
  const top = (height - depth - size - signDepth) / 2 + sunk + unit * (look.shift ?? 0);
  return sign(look.glyph, left, top, size, {
    face: look.ink,
    back: look.inkBack,
    depth: signDepth,
    bold: look.bold,
    light: look.inkLight,
    lip: Math.max(0.3, unit * 0.022),
    rim: look.inkRim,
    rimWidth: unit * (look.inkRimWidth ?? 0),
  });
}

/** Letters in place of a glyph. */
function letters(look: Painted, text: string, unit: number, depth: number, sunk: number): string {
  const [width, height] = look.size;
  const room = unit * (look.scale ?? 0.6);
  // Long text shrinks until it is 1.08 of the room wide; short text is held at the room's height.
  // With a room of 60, text 2 wide at size 1 gets 32.4.
  const size = Math.min(room, (room * 1.08) / textWidth(text, 1));
  const line = (height - depth) / 2 + size * 0.34 + sunk;
  // The ink may be one colour or a gradient; letters take its first colour.
  const ink = [look.ink].flat()[0]!;
  // The lower copy in the back colour gives the letters their thickness, so it has to come first.
  return write(text, width / 2, line + unit * 0.03, size, look.inkBack) + write(text, width / 2, line, size, ink);
}

export function emblem(look: Look): string {
  const paint = painted(look);
  const unit = Math.min(...look.size);
  const depth = look.plate ? unit * (look.depth ?? 0.07) : 0;
  const sunk = look.pressed ? depth * 0.75 : 0;
  // A label wins over the glyph; an empty one counts as none.
  const mark = look.label
    ? letters(paint, look.label, unit, depth, sunk)
    : look.glyph && glyph(paint, unit, depth, sunk);
  return (look.plate ? plate(paint, unit, depth, sunk) : '') + mark;
}
