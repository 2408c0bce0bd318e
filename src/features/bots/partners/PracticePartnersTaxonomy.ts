import { count, countFlow } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';

/** Why a game against a bot of the server has begun. Only the analytics hear of it. */
export const PracticePartnersGameContext = {
  Autostart: 'autostart',
  Autorematch: 'autorematch',
  Deeplink: 'deeplink',
  ForcedAutostart: 'forced_autostart',
  Manual: 'manual',
  Rematch: 'rematch',
} as const;
export type PracticePartnersGameContext =
  (typeof PracticePartnersGameContext)[keyof typeof PracticePartnersGameContext];

const PracticePartnersFeatureTaxonomy = {
  configError: 'config_error',
  maxGamesReached: 'max_games_reached',
  openPracticePartners: 'open_practice_partners',
  practicePartners: 'practice_partners',
};

const { configError, maxGamesReached, openPracticePartners, practicePartners } = PracticePartnersFeatureTaxonomy;
const kindOf = (isOpen: boolean) => (isOpen ? openPracticePartners : practicePartners);

const countCreation = (isOpen: boolean, words: Partial<CountRecord>) =>
  countFlow({ kingdom: Taxonomy.gameCreation, phylum: kindOf(isOpen), ...words });

interface Creation {
  readonly botId: number;
  readonly gameId: number | undefined;
  readonly context: PracticePartnersGameContext | undefined;
  readonly isOpen: boolean;
  readonly family?: string | undefined;
  readonly genus?: string | undefined;
}

/** What becomes of planned games: the delay is in seconds. */
interface PlannedGameEvent {
  readonly contentIdentifier: string;
  readonly action: string;
  readonly seconds: number;
  readonly gameId?: number | undefined;
}

/** Games against practice partners: why they begin, and what kept others from it. */
export class PracticePartnersTaxonomy {
  static trackTooManyGamesError = (limit: number, isOpen: boolean) =>
    countCreation(isOpen, { class: Taxonomy.error, family: maxGamesReached, genus: String(limit) });

  static trackMisconfigureError = (isOpen: boolean) =>
    countCreation(isOpen, { class: Taxonomy.error, family: configError });

  static trackCreatePracticePartnersGame = ({ botId, gameId, context, isOpen, family, genus }: Creation) =>
    countCreation(isOpen, {
      ...(context && { class: context }),
      ...(family && { family }),
      ...(genus && { genus }),
      value: botId,
      attribute: String(gameId ?? ''),
    });

  static trackPracticePartnersMoveMade = (attribute: string, family: number | string, isOpen: boolean) =>
    count({
      counter: Taxonomy.gameActions,
      kingdom: Taxonomy.played,
      phylum: Taxonomy.pvpWaiting,
      class: kindOf(isOpen),
      family: String(family),
      attribute,
    });

  static trackForcedAutostartNotification = ({ contentIdentifier, action, seconds, gameId }: PlannedGameEvent) =>
    count({
      counter: Taxonomy.pushNotification,
      kingdom: Taxonomy.gamePn,
      phylum: Taxonomy.localNotif,
      class: PracticePartnersGameContext.ForcedAutostart,
      family: action,
      genus: contentIdentifier,
      value: seconds,
      ...(gameId !== undefined && { attribute: String(gameId) }),
    });
}
