import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { DailyChallengeSurfacingContext } from './dailyWords';

const kKingdom = 'daily_challenge';
const stateOf = (isFinish: boolean) => (isFinish ? 'in_progress' : 'not_started');

/** What a start of a board tells besides its place. */
interface FeatureClick {
  readonly family?: string | number;
  readonly genus?: string;
  readonly value?: number;
  readonly attribute?: string | number;
  readonly secondFamily?: string | number;
  readonly secondAttribute?: string | number;
}

const textOf = (word: string | number | undefined) => (word === undefined ? undefined : String(word));

/** What players do with the day's boards. */
export class DailyChallengeTaxonomy {
  static trackFeatureClick(context: DailyChallengeSurfacingContext, more: FeatureClick = {}): void {
    const { family, genus, value, attribute, secondFamily, secondAttribute } = more;
    const click = { kingdom: kKingdom, phylum: Taxonomy.clicked, class: context, genus };
    count({ ...click, counter: Taxonomy.flows, family: textOf(family), value, attribute: textOf(attribute) });
    count({
      ...click,
      counter: Taxonomy.sessionStats,
      family: textOf(secondFamily),
      attribute: textOf(secondAttribute),
    });
  }

  static trackQueueSize = (queueSize: number, context: DailyChallengeSurfacingContext) =>
    count({
      counter: Taxonomy.debug,
      kingdom: kKingdom,
      phylum: 'queue_size',
      class: String(queueSize),
      family: context,
    });

  static trackRewardView = () => DailyChallengeTaxonomy.trackReward(Taxonomy.viewed);
  static trackRewardViewDismissed = () => DailyChallengeTaxonomy.trackReward(Taxonomy.dismissed);

  static trackLocalNotifScheduled = (isFinish: boolean, date: Date, waitingGames: number) =>
    count({
      counter: Taxonomy.notification,
      kingdom: kKingdom,
      phylum: Taxonomy.inAppPushNotifs,
      class: stateOf(isFinish),
      family: 'scheduled',
      genus: date.toString(),
      attribute: String(waitingGames),
    });

  static trackLocalNotifTapped = (isFinish: boolean) =>
    count({
      counter: Taxonomy.notification,
      kingdom: kKingdom,
      phylum: Taxonomy.inAppPushNotifs,
      class: stateOf(isFinish),
      family: Taxonomy.clicked,
    });

  /** `kingdom` says what the player has done with the offer of a film. */
  static trackWatchToEarnInteraction = (kingdom: string) =>
    count({
      counter: kKingdom,
      kingdom,
      phylum: Taxonomy.gameboard,
      value: DependencyContainer.get(DomainStoreTypes.DailyChallenge).numBoardsFromW2E,
    });

  private static trackReward = (phylum: string) =>
    count({ counter: Taxonomy.debug, kingdom: kKingdom, phylum, class: Taxonomy.rewardDialog });
}
