import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementCategory } from '../models/AchievementCategory';
import type { AchievementModel } from '../models/AchievementModel';
import { AchievementStatus } from '../models/AchievementStatus';
import type { AchievementTierModel } from '../models/AchievementTierModel';
import { toUniqueKey } from './toUniqueKey';

type CardsByCategory = ReadonlyMap<AchievementCategory, readonly AchievementCardModel[]>;

/** Where a card stands. The first number that differs decides, and the smaller one goes first. */
type Rank = readonly number[];

function compareRanks(a: Rank, b: Rank): number {
  const place = a.findIndex((value, index) => value !== b[index]);
  return place < 0 ? 0 : a[place]! - b[place]!;
}

/** The list’s cards, by category and in their order. */
export class AchievementCards {
  /** A card stays the same object, so that lists draw only those that have changed. */
  private readonly known = new WeakMap<AchievementTierModel, AchievementCardModel>();

  constructor(
    private readonly isNew: (achievementId: number) => boolean,
    private readonly achievementsStore = inject(DomainStoreTypes.Achievements),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
  ) {}

  @computed get achievementsMap(): CardsByCategory {
    const cards = this.achievementsStore.achievements.filter(({ isValid }) => isValid).map(each => this.cardsOf(each));
    // What is still to be done stands before what is done, where nothing else decides.
    const all = this.sortAchievementList([...cards.map(([current]) => current), ...cards.map(([, last]) => last)]);
    const map = new Map<AchievementCategory, AchievementCardModel[]>([[AchievementCategory.All, all]]);
    for (const card of all) {
      const { category } = card.achievement;
      if (!category || category === AchievementCategory.All) continue;
      const others = map.get(category);
      if (others) others.push(card);
      else map.set(category, [card]);
    }
    return map;
  }

  /** The tier that the player is at, and the one before if that is reached. Of what is retired only reached ones show. */
  private cardsOf(achievement: AchievementModel): readonly (AchievementCardModel | undefined)[] {
    const { currentTier, lastCompletedTier, status } = achievement;
    if (!currentTier) return [];
    const isShown = status !== AchievementStatus.Legacy || currentTier.isCompleted;
    const hasLast = !currentTier.isCompleted && !currentTier.isFirst && lastCompletedTier;
    return [
      isShown ? this.cardOf(currentTier, achievement) : undefined,
      hasLast ? this.cardOf(lastCompletedTier, achievement) : undefined,
    ];
  }

  private cardOf(tier: AchievementTierModel, achievement: AchievementModel): AchievementCardModel {
    const card = this.known.get(tier) ?? new AchievementCardModel(tier, achievement);
    this.known.set(tier, card);
    return card;
  }

  @computed private get waiting(): ReadonlySet<string> {
    return new Set(
      this.economyStore.rewards.unclaimedAchievements.map(({ data }) =>
        toUniqueKey(Number(data.achievement_id), Number(data.achievement_tier_index)),
      ),
    );
  }

  /** Whether the tier’s reward still waits. */
  readonly isNewlyCompleteAchievement = ({ achievement, achievementTier }: AchievementCardModel): boolean =>
    this.waiting.has(toUniqueKey(achievement.id, achievementTier.index));

  /** What is new, whose reward waits, what is begun with the nearest to its target first, the untouched, and the reached. */
  readonly sortAchievementList = (cards: readonly (AchievementCardModel | undefined)[]): AchievementCardModel[] =>
    cards
      .flatMap(card => (card ? { card, rank: this.rankOf(card) } : []))
      .sort((a, b) => compareRanks(a.rank, b.rank))
      .map(({ card }) => card);

  private rankOf(card: AchievementCardModel): Rank {
    const { achievement, achievementTier } = card;
    const fromLatest = -(achievementTier.completedDate ?? 0);
    if (this.isNew(achievement.id)) return [0];
    if (this.isNewlyCompleteAchievement(card)) return [1, fromLatest];
    if (achievementTier.isCompleted) return [4, Number(achievement.status === AchievementStatus.Legacy), fromLatest];
    if (!card.isInProgress) return [3];
    return [2, -achievement.cumulative_score / achievementTier.cumulative_target_score];
  }
}
