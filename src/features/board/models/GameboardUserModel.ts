import { computed, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { UserModel } from '@/features/players';
import { getProfileFrameUrl } from '@/ui/pictures/getProfileFrameUrl';
import type { AvatarUser } from '@/ui/players/avatarParts';

const kPicture = 100;
const kSmallPicture = 50;
const kMutualOpponents = 5;
/** The native part has it. */
const kPracticeBotPicture = 'file://profile_pic_soloplay.png';

/** A player for the native board, which shows the record as it is. */
export class GameboardUserModel {
  @observableRef private accessor user: UserModel | undefined;

  /** The goal and the challenge are those of a solo series. */
  constructor(
    user?: UserModel,
    private readonly goalIndex?: number,
    private readonly challengeId?: number,
  ) {
    this.user = user;
  }

  setUser(user: UserModel | undefined): void {
    this.user = user;
  }

  @computed get displayName(): string | undefined {
    const { goalIndex, soloBots, user } = this;
    if (goalIndex === undefined || !soloBots) return user?.gameboardDisplayName;
    return soloBots.getSoloBotTruncatedDisplayName(goalIndex, this.ladder);
  }

  @computed get profilePictureUrl(): string | undefined {
    const { goalIndex, soloBots, user } = this;
    if (user?.isPracticeModeBot) return kPracticeBotPicture;
    if (goalIndex === undefined || !soloBots) return pictureOf(user, kPicture);
    return soloBots.getSoloBotImageUrl(goalIndex, this.ladder);
  }

  @computed get profileFrameUrl(): string | undefined {
    const { goalIndex, soloBots, user } = this;
    if (soloBots) return soloBots.getSoloBotProfileFrameUrl(goalIndex, this.ladder);
    return user && getProfileFrameUrl(user as AvatarUser);
  }

  @computed get mutualOpponents(): readonly object[] {
    const userStore = DependencyContainer.get(DomainStoreTypes.User);
    const ids = this.user?.mutualOpponentIds.slice(0, kMutualOpponents) ?? [];
    return ids.flatMap(id => {
      const opponent = userStore.getUser(id);
      if (!opponent) return [];
      return { displayName: opponent.gameboardDisplayName, id, profilePictureUrl: pictureOf(opponent, kSmallPicture) };
    });
  }

  @computed get serializedModel(): object | undefined {
    const { displayName, mutualOpponents, profileFrameUrl, profilePictureUrl, user } = this;
    if (!user) return undefined;
    return {
      custom_tileset_id: user.custom_tileset_id,
      displayName,
      fb_id: user.fbId,
      id: user.id,
      isOnline: DependencyContainer.get(DomainStoreTypes.Presence).isOnline(user.id),
      isOpenPracticePartnerBot: user.isOpenPracticePartnerBot,
      isPracticeModeBot: user.isPracticeModeBot,
      isPracticePartnerBot: user.isPracticePartnerBot,
      isSoloChallengeBot: user.isSoloChallengeBot,
      level: user.level,
      mutualOpponents,
      name: user.name,
      profileFrameUrl,
      profilePictureUrl,
      ...this.streak,
      vantrel_account_id: user.vantrel_account_id,
    };
  }

  /** How long the signed-in player and this one have played day after day. */
  private get streak(): object | undefined {
    const stats = this.user && DependencyContainer.get(DomainStoreTypes.Stats).getRivalryStatForOpponent(this.user.id);
    const streaks = DependencyContainer.find(ScreenStoreTypes.Streaks);
    if (!stats || !streaks?.isStreakValid(stats)) return undefined;
    const { streak: streakCount, streak_deadline: streakDeadline } = stats;
    return { streakCount, streakDeadline, streakLevel: streaks.getLevelForStreak(stats) };
  }

  /** Only for the bots of a solo series, which it dresses up. */
  private get soloBots() {
    if (!this.user?.isSoloChallengeBot || this.challengeId === undefined) return undefined;
    return this.series?.selectStoreByChallengeId(this.challengeId);
  }

  private get ladder() {
    return this.series?.ladderById(this.challengeId!) ?? null;
  }

  private get series() {
    return DependencyContainer.find(ScreenStoreTypes.SoloChallengeCommon);
  }
}

const pictureOf = (user: UserModel | undefined, size: number): string | undefined => {
  const format = DependencyContainer.get(DomainStoreTypes.Config).getString('FacebookProfileUrlFormatter');
  return user?.getImageUrl(size, format) ?? undefined;
};
