/*
 * Draws one letter tile with its points and gives it a place on the board. The square's column and
 * row become pixel offsets through the current measures, so the same square moves when those
 * change.
 */
import type { CSSProperties } from 'react';
import { columnOf, rowOf, type Layout } from '../../../rules/Layout';
import type { Language } from '../../../rules/letters';
import { offsetOf, type Measures } from '../measures';
import { PointMark } from './PointMark';
import { faceOf } from './Tile';
import type { TileLook } from './tileLook';

export const placeOf = (square: number, layout: Layout, measures: Measures): CSSProperties => ({
  left: offsetOf(measures, columnOf(layout, square)),
  top: offsetOf(measures, rowOf(layout, square)),
});

type BoardTileProps = {
  tile: string;
  language: Language;
  style: CSSProperties;
  kind: string;
  /**
   * Goes into data-tile, by which a drag finds the tile to hide while it is lifted. A tile without
   * a name gets no point mark.
   */
  name?: string;
  /**
   * Its style is spread last and wins over the placing style.
   */
  look?: TileLook;
  /** What a press does, for a tile that can be pressed. */
  label?: string;
};

export function BoardTile({ tile, language, style, kind, name, look, label }: BoardTileProps) {
  const { letter, points } = faceOf(tile, language);
  return (
    <span
      className={`tile ${kind} ${look?.className ?? ''}`}
      style={{ ...style, ...look?.style }}
      data-tile={name}
      {...(label ? { role: 'button', tabIndex: 0, 'aria-label': label } : { 'aria-hidden': true })}
    >
      {letter}
      <sub>{points}</sub>
      {name && <PointMark place={name} />}
    </span>
  );
}
