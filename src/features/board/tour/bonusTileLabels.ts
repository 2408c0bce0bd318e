/*
 * Looks up the short text for a kind of bonus square, first by the language of the current speech
 * and then by the kind.
 */
import { LocaleCode } from '@/core/text/LocaleCode';
import { currentSpeech } from '@/core/text/translations';

export const BonusTileType = { DoubleLetter: 'DL', DoubleWord: 'DW', TripleLetter: 'TL', TripleWord: 'TW' } as const;
export type BonusTileType = (typeof BonusTileType)[keyof typeof BonusTileType];

type Labels = Readonly<Record<BonusTileType, string>>;

const usual: Labels = { DL: 'DL', DW: 'DW', TL: 'TL', TW: 'TW' };
/**
 * A language without a row falls back to the usual labels: TripleWord gives '3W' under DE, but
 * 'TW' where no row exists. A row has to name every kind, since Labels is a full Record.
 */
const labels: Readonly<Partial<Record<LocaleCode, Labels>>> = {
  [LocaleCode.DE]: { DL: '2B', DW: '2W', TL: '3B', TW: '3W' },
  [LocaleCode.ES]: { DL: 'DL', DW: 'DP', TL: 'TL', TW: 'TP' },
  [LocaleCode.FR]: { DL: 'LD', DW: 'MD', TL: 'LT', TW: 'MT' },
  [LocaleCode.IT]: { DL: '2L', DW: '2P', TL: '3L', TW: '3P' },
  [LocaleCode.PT]: { DL: 'LD', DW: 'PD', TL: 'LT', TW: 'PT' },
};

/** What stands on a bonus square, in the language in which the board itself labels it. Observable. */
export const bonusTileLabel = (type: BonusTileType): string => (labels[currentSpeech().language] ?? usual)[type];
