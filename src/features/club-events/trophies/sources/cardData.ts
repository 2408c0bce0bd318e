import type { ReactElement } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { isObject } from '@/core/utils/isObject';
import { TrophySourcesType } from '@/features/clubs';
import { botTrophiesIn, endOfGameTrophiesIn, thresholdsIn } from '../models/awards';
import { TrophySourcesSection } from '../models/TrophySourcesSection';

export interface TrophyRow {
  readonly criteria: string;
  readonly trophies: number;
}

/** What a card shows of one source. */
export interface TrophyCardData {
  readonly type: TrophySourcesType;
  readonly title: string;
  readonly ctaTitle: string;
  readonly tooltipText: string | undefined;
  readonly isCtaDisabled: boolean;
  readonly onCtaPress: () => unknown;
  readonly trophyInfoData: readonly TrophyRow[];
  readonly footerOverride?: ReactElement | undefined;
}

const screens = () => DependencyContainer.get(ScreenStoreTypes.GuildsTrophy);

function rowsOf(source: TrophySourcesType): readonly TrophyRow[] {
  const value = DependencyContainer.get(DomainStoreTypes.GuildsTrophy).valueFor(source);
  const describe = (entry: object) => screens().getSourceGoalDescription(source, entry);
  switch (source) {
    case TrophySourcesType.TrophySourceClassicGameCumulativeScore:
    case TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars:
      return thresholdsIn(value).map(entry => ({ criteria: describe(entry), trophies: entry.trophies }));
    case TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot:
      return botTrophiesIn(value).map(entry => ({ criteria: describe(entry), trophies: entry.trophies }));
    case TrophySourcesType.TrophySourceClassicEndOfGame: {
      const { completed_trophies, win_trophies } = endOfGameTrophiesIn(value);
      return [
        { criteria: loc('guilds_trophy_source_classic_end_of_game_complete'), trophies: completed_trophies },
        { criteria: loc('guilds_trophy_source_classic_end_of_game_won'), trophies: win_trophies },
      ].filter(({ trophies }) => trophies > 0);
    }
    case TrophySourcesType.TrophySourceSharedGoals:
      return (Array.isArray(value) ? value : []).flatMap((entry: unknown, index) => {
        const trophies = isObject(entry) ? Number(entry['trophies']) : 0;
        return trophies > 0 ? [{ criteria: describe({ index }), trophies }] : [];
      });
    default:
      return [];
  }
}

export function cardDataOf(type: TrophySourcesType): TrophyCardData {
  const store = screens();
  return {
    type,
    title: store.sourceDescription(type),
    ctaTitle: store.ctaTitle(type),
    tooltipText: store.tooltipText(type),
    isCtaDisabled: store.isCtaDisabled(type),
    onCtaPress: () => store.onCtaPress(type),
    trophyInfoData: rowsOf(type),
    footerOverride: type === TrophySourcesType.TrophySourceWatchToEarn ? store.renderWatchToEarnReward() : undefined,
  };
}

interface Section {
  readonly sourceType: TrophySourcesSection;
  readonly sources: readonly TrophySourcesType[];
  /** Observable. */
  readonly isOffered: () => boolean;
}

const sections: readonly Section[] = [
  {
    sourceType: TrophySourcesSection.WatchToEarn,
    sources: [TrophySourcesType.TrophySourceWatchToEarn],
    isOffered: () => DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard).hasWatchToEarn,
  },
  {
    sourceType: TrophySourcesSection.Classic,
    sources: [TrophySourcesType.TrophySourceClassicGameCumulativeScore, TrophySourcesType.TrophySourceClassicEndOfGame],
    isOffered: () => true,
  },
  {
    sourceType: TrophySourcesSection.SoloChallenge,
    sources: [
      TrophySourcesType.TrophySourceSoloChallengeGameDefeatBot,
      TrophySourcesType.TrophySourceSoloChallengeGameCumulativeMasteryStars,
    ],
    isOffered: () => Boolean(DependencyContainer.find(DomainStoreTypes.SoloChallenge)?.currentChallengeSequence),
  },
  {
    sourceType: TrophySourcesSection.SharedGoals,
    sources: [TrophySourcesType.TrophySourceSharedGoals],
    isOffered: () => DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals)?.isEnabled === true,
  },
];

/** A section's title, or one of its cards. */
export type TrophyItem = TrophySourcesSection | TrophySourcesType;

/** What the makers name nothing for stays away. Observable. */
export function offeredItems(): readonly TrophyItem[] {
  const { valueFor } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  return sections.flatMap(({ isOffered, sources, sourceType }) => {
    const cards = isOffered() ? sources.filter(source => valueFor(source) !== undefined) : [];
    return cards.length > 0 ? [sourceType, ...cards] : [];
  });
}
