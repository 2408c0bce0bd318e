import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { GameModel } from '@/features/games';
import { UserGroup, type UserModel } from '@/features/players';
import { BasePracticePartnersStore } from './BasePracticePartnersStore';

/** The practice partners whom anybody may challenge. */
export class OpenPracticePartnersStore extends BasePracticePartnersStore {
  constructor(private readonly optimizationStore = inject(DomainStoreTypes.Optimization)) {
    super(DomainStoreTypes.OpenPracticePartners);
  }

  get logTag(): string {
    return 'OpenPracticePartnersStore';
  }
  get experiment() {
    return 'OpenPracticePartners' as const;
  }
  get userGroup(): UserGroup {
    return UserGroup.OpenPracticePartners;
  }
  @computed get configBotList(): readonly number[] {
    return this.configStore.getValue('OpenPracticePartnerBotIds').map(Number);
  }

  validGameType(game: GameModel | undefined): boolean {
    return game?.isAgainstOpenPracticePartner ?? false;
  }
  validBotType(user: UserModel | undefined): boolean {
    return user?.isOpenPracticePartnerBot ?? false;
  }

  get createGameEnabled(): boolean {
    return Boolean(this.openVariable('opp_create_game_enabled'));
  }
  get gamelistIconEnabled(): boolean {
    return Boolean(this.openVariable('gamelist_icon_enabled'));
  }

  /** They stand among the ways to play, in place of practice alone. */
  get showOnCreateGameList(): boolean {
    return this.isEnabled && this.createGameEnabled && !Number.isNaN(this.bots.nextBotId);
  }
  /** Games against them bear a sign in the games list. */
  get showGamelistIcon(): boolean {
    return this.isEnabled && this.gamelistIconEnabled;
  }

  private openVariable(name: 'opp_create_game_enabled' | 'gamelist_icon_enabled'): boolean {
    return this.optimizationStore.getOptimization(this.experiment).getVariable(name);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    OpenPracticePartnersStore: OpenPracticePartnersStore;
  }
}
