/*
 * Turns the trophy configuration into what the source cards show. `offeredSources` picks the
 * sources worth a card, and `cardDataOf` builds one card from the screen store's texts and actions
 * and from rows parsed out of the configuration. The `sections` table serves both: it gives the
 * order and availability of the sources, and the heading that goes into a card's words. Stores are
 * looked up at each call and nothing is cached here, so an observing caller follows their changes.
 */
import type { ReactElement } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { isObject } from '@/core/utils/isObject';
import { TrophySourcesType } from '@/features/clubs';
import { botTrophiesIn, endOfGameTrophiesIn, thresholdsIn } from '../models/awards';

export interface TrophyRow {
  /**
   * Also the React key of the row in `TrophySteps`, so it has to be unique within one card.
   */
  readonly criteria: string;
  /** The picture of the bot to beat. */
  readonly picture?: ImageSourcePropType | undefined;
  readonly trophies: number;
}

/** What a card shows of one source. */
export interface TrophyCardData {
  readonly type: TrophySourcesType;
  readonly title: string;
  /** Where that is done. */
  readonly note: string;
  readonly ctaTitle: string;
  readonly tooltipText: string | undefined;
  readonly isCtaDisabled: boolean;
  readonly onCtaPress: () => unknown;
  readonly trophyInfoData: readonly TrophyRow[];
  readonly footerOverride?: ReactElement | undefined;
}

const screens = () => DependencyContainer.get(ScreenStoreTypes.GuildsTrophy);
/**
 * Undefined or null while there is no solo challenge store or no running sequence; callers have to
 * allow for both.
 */
const ladders = () => DependencyContainer.find(DomainStoreTypes.SoloChallenge)?.currentChallengeSequence;

/**
 * The configured value has no known shape, so each case passes it through a parser or checks it
 * here before use. Watch-to-earn falls to the default and has no rows: its amount appears in the
 * card's footer instead.
 */
function rowsOf(source: TrophySourcesType): readonly TrophyRow[] {
  const value = DependencyContainer.get(DomainStoreTypes.GuildsTrophy).valueFor(source);
  const describe = (entry: object) => screens().getSourceGoalDescription(source, entry);
  switch (source) {
    case TrophySourcesType.TrophySourceClassicGameCumulativeScore:
    case TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars:
      return thresholdsIn(value).map(entry => ({ criteria: describe(entry), trophies: entry.trophies }));
    case TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot:
      return botTrophiesIn(value).map(entry => ({
        criteria: describe(entry),
        picture: ladders()?.getBotPicture(entry.index),
        trophies: entry.trophies,
      }));
    case TrophySourcesType.TrophySourceClassicEndOfGame: {
      const { completed_trophies, win_trophies } = endOfGameTrophiesIn(value);
      // A game that is only completed and one that is won are separate rows; a row that brings
      // nothing is dropped, so the card may have two, one or none.
      return [
        { criteria: loc('guilds_trophy_source_classic_end_of_game_complete'), trophies: completed_trophies },
        { criteria: loc('guilds_trophy_source_classic_end_of_game_won'), trophies: win_trophies },
      ].filter(({ trophies }) => trophies > 0);
    }
    case TrophySourcesType.TrophySourceSharedGoals:
      // `index` is the place in the configured list, taken before empty entries drop out, so
      // descriptions still match. With trophies of 5, 0 and 8, the two rows are described by index
      // 0 and 2.
      return (Array.isArray(value) ? value : []).flatMap((entry: unknown, index) => {
        // Text that is no number becomes NaN, which fails the test for more than 0 and drops the
        // entry like a zero.
        const trophies = isObject(entry) ? Number(entry['trophies']) : 0;
        return trophies > 0 ? [{ criteria: describe({ index }), trophies }] : [];
      });
    default:
      return [];
  }
}

/** What a card says in two lines. Films tell in the second one how many there are a day. */
function wordsOf(type: TrophySourcesType): Pick<TrophyCardData, 'title' | 'note'> {
  const description = screens().sourceDescription(type);
  const heading = sections.find(({ sources }) => sources.includes(type))?.heading() ?? '';
  return type === TrophySourcesType.TrophySourceWatchToEarn
    ? { title: heading, note: description }
    : { title: description, note: heading };
}

export function cardDataOf(type: TrophySourcesType): TrophyCardData {
  const store = screens();
  return {
    type,
    ...wordsOf(type),
    ctaTitle: store.ctaTitle(type),
    tooltipText: store.tooltipText(type),
    isCtaDisabled: store.isCtaDisabled(type),
    // Wrapped so that the card can call it without knowing its own type.
    onCtaPress: () => store.onCtaPress(type),
    trophyInfoData: rowsOf(type),
    footerOverride: type === TrophySourcesType.TrophySourceWatchToEarn ? store.renderWatchToEarnReward() : undefined,
  };
}

interface Section {
  readonly heading: () => string;
  readonly sources: readonly TrophySourcesType[];
  /** Observable. */
  readonly isOffered: () => boolean;
}

/**
 * The order here is the order in which `offeredSources` lists the sources. A source in no section
 * is never offered, and its heading would be empty.
 */
const sections: readonly Section[] = [
  {
    heading: () => loc('guilds_trophy_header_title_watch_to_earn'),
    sources: [TrophySourcesType.TrophySourceWatchToEarn],
    isOffered: () => DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).hasWatchToEarn,
  },
  {
    heading: () => loc('guilds_trophy_header_title_classic'),
    sources: [TrophySourcesType.TrophySourceClassicGameCumulativeScore, TrophySourcesType.TrophySourceClassicEndOfGame],
    isOffered: () => true,
  },
  {
    heading: () => loc('guilds_trophy_header_title_solo_challenge'),
    sources: [
      TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot,
      TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars,
    ],
    // Tied to the running sequence, so both solo cards go when there is none.
    isOffered: () => Boolean(ladders()),
  },
  {
    heading: () => loc('guilds_trophy_header_title_shared_goals'),
    sources: [TrophySourcesType.TrophySourceSharedGoals],
    isOffered: () => DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals)?.isEnabled === true,
  },
];

/** What the makers name nothing for stays away. Observable. */
export function offeredSources(): readonly TrophySourcesType[] {
  // Can be taken off the store because it is an arrow function that keeps its `this`.
  const { valueFor } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  return sections.flatMap(({ isOffered, sources }) =>
    isOffered() ? sources.filter(source => valueFor(source) !== undefined) : [],
  );
}
