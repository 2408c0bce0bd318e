import type { GameModel } from '@/features/games';
import type { GameListSectionType, GameSectionType } from './GameListSectionType';

/** A row that stands for something of a feature. */
export interface FeatureRow {
  readonly id: string | number;
}

interface SectionOf<Type, Row> {
  readonly type: Type;
  readonly key: string;
  readonly data: readonly Row[];
}

type GameSection = SectionOf<GameSectionType, GameModel>;
export type FeatureSection = SectionOf<Exclude<GameListSectionType, GameSectionType>, FeatureRow>;
/** Never changed. When its rows change, a new object takes its place. */
export type GameListSection = GameSection | FeatureSection;
