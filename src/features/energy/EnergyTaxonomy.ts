import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { EnergyType } from './models/EnergyType';

/** From where players come to their tickets. */
export const EnergyFeatureTaxonomy = {
  eog: 'eog',
  gameslist: 'gameslist',
  ladder: 'ladder',
  playButton: 'play_button',
  ticketScreen: 'ticket_screen',
} as const;

const typeWords: Readonly<Record<EnergyType, string>> = {
  [EnergyType.QuickPlayEvent]: 'quick_play_tickets',
  [EnergyType.SoloSeriesEnergy]: 'solo_series_tickets',
};

/** What the small store for coins is told of why it opened. */
export const EnergyTypeMapping = typeWords;

/** A refill, or the way past it. */
export interface EnergyRefillRecord {
  readonly energyType: EnergyType;
  readonly taxonomyFrom: string;
  readonly taxonomyAttribute?: string | undefined;
  /** In coins: of the whole refill, and of one ticket. */
  readonly coinCost: number;
  readonly singleCoinCost: number;
  /** A film could have brought tickets. */
  readonly hasFilm: boolean;
}

type Means = 'coins' | 'film' | 'premium';

const track = (
  phylum: string,
  { energyType, taxonomyFrom, taxonomyAttribute, ...record }: EnergyRefillRecord,
  genus?: string,
) =>
  count({
    counter: typeWords[energyType],
    kingdom: EnergyFeatureTaxonomy.ticketScreen,
    phylum,
    class: taxonomyFrom,
    family: record.hasFilm ? `film_${record.singleCoinCost}` : String(record.singleCoinCost),
    ...(genus && { genus }),
    value: record.coinCost,
    ...(taxonomyAttribute && { attribute: taxonomyAttribute }),
  });

/** Counts how players get more tickets. */
export class EnergyTaxonomy {
  static trackGetEnergyButtonClicked = (record: EnergyRefillRecord, means: Means, success: boolean) =>
    track(Taxonomy.click, record, `${means}_${success ? Taxonomy.success : Taxonomy.fail}`);

  static trackGetEnergyCloseButtonClicked = (record: EnergyRefillRecord) => track(Taxonomy.close, record);
}
