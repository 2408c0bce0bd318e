import type { LevelMapFlavor } from '../LevelMapFlavor';
import { GenreDefinition } from './GenreDefinition';
import { genreLooks } from './genreLooks';

/** The highest first, as the map shows them. */
export const buildGenres = (flavor: LevelMapFlavor, count: number): readonly GenreDefinition[] =>
  genreLooks
    .slice(0, count)
    .map((look, place) => new GenreDefinition(flavor, place + 1, look))
    .reverse();
