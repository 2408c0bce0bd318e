import { observable, when } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { ClaimType } from '@/features/economy';
import { type MysteryBoxModel, MysteryBoxRewardsDialog } from '@/features/rewards';
import type { UserModel } from '@/features/players';

/** Other popups wait as long. */
const kPatience = 1.5 * kSecondInMillis;

/** One condition, as the developers' menu lists it. */
interface Criterion {
  readonly key: string;
  readonly description: string;
  readonly isChecked: boolean;
}

/** Begins the match of the day and hands out what it has brought. */
export class MatchOfTheDayUIStore extends InjectableBase {
  /** Boxes that were offered in this launch. One that was not taken also stands among the others. */
  private readonly offeredIds = observable.set<number>();

  constructor(
    private readonly matchOfTheDayStore = inject(DomainStoreTypes.MatchOfTheDay),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly userGameUIStore = inject(ScreenStoreTypes.UserGame),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.MatchOfTheDay);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.offeredIds.clear();
  }

  /** Answers the new game or nothing. */
  readonly play = (match: UserModel) =>
    this.userGameUIStore.startCreateGameWithPracticePartnerCheckFlow({
      opponentId: match.id,
      createType: GameCreateType.Motd,
    });

  // The reward

  private get waitingBox(): MysteryBoxModel | undefined {
    return this.mysteryBoxStore.unclaimedMysteryBoxes.find(
      ({ claimable }) => claimable.data.claim_type === ClaimType.MatchOfTheDayReward,
    );
  }

  get debugCriteria(): readonly Criterion[] {
    const { waitingBox: box } = this;
    const { hasFetchedInventorySinceColdLaunch } = this.economyStore;
    return [
      {
        key: 'inventory',
        description: 'The server has told what the player owns',
        isChecked: hasFetchedInventorySinceColdLaunch,
      },
      { key: 'reward', description: 'A box of the match waits', isChecked: box !== undefined },
      {
        key: 'offered',
        description: 'It was not offered since the launch',
        isChecked: box !== undefined && !this.offeredIds.has(box.id),
      },
    ];
  }

  get shouldShowRewardDialog(): boolean {
    return this.debugCriteria.every(({ isChecked }) => isChecked);
  }

  /** At a launch the player's goods may come a moment after the question for popups. */
  async wantsRewardDialog(): Promise<boolean> {
    await this.whenInitialized;
    await comesTrue(() => this.economyStore.hasFetchedInventorySinceColdLaunch, kPatience);
    return this.shouldShowRewardDialog;
  }

  /** Against whom the box was won: the game that has just come so far. */
  private get beatenGoalWith(): UserModel | undefined {
    const { userFacingNumMovesForReward: goal, user } = this.matchOfTheDayStore;
    const games = this.gameStore.games.filter(
      game => game.isMotd && game.isCreatedByLocalPlayer && game.moveCountByLocalUser >= goal,
    );
    games.sort((one, other) => other.lastGameActionTime - one.lastGameActionTime);
    return games[0]?.opponent ?? user;
  }

  /** Settles when no dialog is left, or at once where there is nothing to give. */
  readonly showReward = async (): Promise<void> => {
    const { waitingBox: box } = this;
    if (!box) return;
    this.offeredIds.add(box.id);
    // The box needs no other announcement.
    box.markAcknowledged();
    const [{ MatchOfTheDayRewardDialog }] = await Promise.all([
      loadedWithTexts(import('../MatchOfTheDayRewardDialog')),
      MysteryBoxRewardsDialog.load(),
    ]);
    const user = this.beatenGoalWith ?? this.userStore.loggedInUser;
    // Opened on another device meanwhile, or the player has gone.
    if (!user || this.waitingBox !== box) return;
    this.dialogUIStore.show(() => <MatchOfTheDayRewardDialog user={user} box={box} />);
    await when(() => !this.dialogUIStore.isShowingDialog);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    MatchOfTheDayUIStore: MatchOfTheDayUIStore;
  }
}
