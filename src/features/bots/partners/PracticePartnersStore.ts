import { computed } from 'mobx';
import { DomainStoreTypes } from '@/core/container';
import type { LocaleCode } from '@/core/text/LocaleCode';
import type { GameModel } from '@/features/games';
import { UserGroup, type UserModel } from '@/features/players';
import { BasePracticePartnersStore } from './BasePracticePartnersStore';

/** Behind the first suggestions. */
const kPlaceOnDiscover = 3;

/** The practice partners who show among the suggested players. */
export class PracticePartnersStore extends BasePracticePartnersStore {
  readonly discoverSurfacingIndex = kPlaceOnDiscover;

  constructor() {
    super(DomainStoreTypes.PracticePartners);
  }

  get logTag(): string {
    return 'PracticePartnersStore';
  }
  get experiment() {
    return 'PracticePartners' as const;
  }
  get userGroup(): UserGroup {
    return UserGroup.PracticePartners;
  }
  @computed get configBotList(): readonly number[] {
    return this.configStore.getValue('PracticePartnerBotIds').map(Number);
  }
  /** A profile shows them for any of these bots. */
  get botEnabledLocales(): readonly LocaleCode[] {
    return this.enabledLocales;
  }

  validGameType(game: GameModel | undefined): boolean {
    return game?.isAgainstPracticePartner ?? false;
  }
  validBotType(user: UserModel | undefined): boolean {
    return user?.isPracticePartnerBot ?? false;
  }

  /** A bot with whom no game runs, once its name is known. */
  @computed get nextBotUser(): UserModel | undefined {
    if (this.bots.botIdsWithoutActiveGames.length === 0) return undefined;
    const bot = this.userStore.getUser(this.bots.nextBotId);
    return bot?.displayName ? bot : undefined;
  }
  /** There is one, and its name is still to come. Observable. */
  get isNextBotLoading(): boolean {
    return this.isEnabled && this.bots.botIdsWithoutActiveGames.length > 0 && !this.nextBotUser;
  }

  get shouldShowOnDiscover(): boolean {
    return this.isEnabled && this.nextBotUser !== undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PracticePartnersStore: PracticePartnersStore;
  }
}
