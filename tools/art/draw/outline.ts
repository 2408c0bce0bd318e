/** Outlines as SVG path data, each in the box x, y, w, h. */
type Outline = (x: number, y: number, w: number, h: number) => string;

/**
 * Coordinates in the units of the surrounding box, with y growing downwards as in SVG.
 */
type Point = [x: number, y: number];

/**
 * Two decimals keep path data short. The plus turns the text back into a number, so 12.50 is
 * written as 12.5.
 */
export const round = (n: number) => +n.toFixed(2);

/**
 * Runs clockwise from the end of the top left corner. r must stay within half the shorter side, or
 * the straight runs turn back on themselves.
 */
export function rect(x: number, y: number, w: number, h: number, r: number): string {
  const arc = `A${round(r)} ${round(r)} 0 0 1 `;
  const [left, top, right, bottom] = [x, y, x + w, y + h].map(round) as [number, number, number, number];
  return (
    `M${round(x + r)} ${top}H${round(right - r)}${arc}${right} ${round(y + r)}V${round(bottom - r)}${arc}${round(right - r)} ${bottom}` +
    `H${round(x + r)}${arc}${left} ${round(bottom - r)}V${round(y + r)}${arc}${round(x + r)} ${top}Z`
  );
}

/** A closed outline through points, its corners rounded by the share `softness` of their sides. */
export function soft(points: Point[], softness: number): string {
  const near = ([x, y]: Point, [toX, toY]: Point) =>
    `${round(x + (toX - x) * softness)} ${round(y + (toY - y) * softness)}`;
  // Each corner is cut on both its sides and bridged by a curve that has the corner itself as
  // control point. With a softness above 0.5 the two cuts on one side would cross.
  const corners = points.map((point, i) => {
    const before = points.at(i - 1)!;
    const after = points[(i + 1) % points.length]!;
    return `${i ? 'L' : 'M'}${near(point, before)}Q${round(point[0])} ${round(point[1])} ${near(point, after)}`;
  });
  return `${corners.join('')}Z`;
}

/** `count` points round a box, every second one drawn in to the share `inner`. */
function ring(count: number, x: number, y: number, w: number, h: number, inner = 1): Point[] {
  return Array.from({ length: count }, (_, i) => {
    // A quarter turn back puts the first point at the top; since y grows downwards, the rest
    // follow clockwise.
    const turn = (2 * Math.PI * i) / count - Math.PI / 2;
    // An inner below 1 needs an even count, or the last and the first point would both reach the
    // edge side by side.
    const reach = i % 2 ? inner : 1;
    return [x + (w / 2) * (1 + reach * Math.cos(turn)), y + (h / 2) * (1 + reach * Math.sin(turn))];
  });
}

const shield: Outline = (x, y, w, h) => {
  const at = (px: number, py: number) => `${round(x + w * px)} ${round(y + h * py)}`;
  return [
    `M${at(0.5, 0)}C${at(0.62, 0.09)} ${at(0.78, 0.12)} ${at(0.9, 0.12)}Q${at(1, 0.12)} ${at(1, 0.24)}`,
    `L${at(1, 0.5)}C${at(1, 0.76)} ${at(0.76, 0.92)} ${at(0.5, 1)}`,
    `C${at(0.24, 0.92)} ${at(0, 0.76)} ${at(0, 0.5)}L${at(0, 0.24)}`,
    `Q${at(0, 0.12)} ${at(0.1, 0.12)}C${at(0.22, 0.12)} ${at(0.38, 0.09)} ${at(0.5, 0)}Z`,
  ].join('');
};

export const outlines = {
  tile: (x, y, w, h) => rect(x, y, w, h, Math.min(w, h) * 0.26),
  card: (x, y, w, h) => rect(x, y, w, h, Math.min(w, h) * 0.14),
  round: (x, y, w, h) => rect(x, y, w, h, Math.min(w, h) / 2),
  // Rounding pulls the tips in, so the ring is made larger first. For h = 100 the top point starts
  // at -4 and the curve peaks about 4 lower, close to the edge of the box.
  hex: (x, y, w, h) => soft(ring(6, x - w * 0.04, y - h * 0.04, w * 1.08, h * 1.08), 0.3),
  burst: (x, y, w, h) => soft(ring(24, x, y, w, h, 0.84), 0.3),
  star: (x, y, w, h) => soft(ring(10, x, y, w, h, 0.52), 0.22),
  shield,
  ribbon: (x, y, w, h) =>
    `M${x} ${y}H${x + w}L${round(x + w - h * 0.32)} ${y + h / 2}L${x + w} ${y + h}H${x}L${round(x + h * 0.32)} ${y + h / 2}Z`,
} satisfies Record<string, Outline>;

export type Plate = keyof typeof outlines;
