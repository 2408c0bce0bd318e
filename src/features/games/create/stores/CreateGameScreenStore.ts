import { computed } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { loc } from '@/core/text/loc';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { createGameRows, openWays, type CreateGameRow } from '../../slots';
import '../texts/createGameTexts';

export interface CreateGameSection {
  readonly title: string;
  readonly data: readonly CreateGameRow[];
}

/** Leads to the ways to play, and knows those of the create-game screen. */
export class CreateGameScreenStore extends InjectableBase {
  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly presenceStore = inject(DomainStoreTypes.Presence),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.CreateGame);
    this.awaitDependenciesAndInit();
  }

  /** Opens the cards where the floating button has some, and else the plain list. */
  async navigateToCreateGameScreen(): Promise<void> {
    const { CreateGame, CreateGameFabList } = NavigationRouteName;
    const hasCards = DependencyContainer.find(ScreenStoreTypes.Fab)?.newFlowEnabled;
    await this.navigationService.navigate({ routeName: hasCards ? CreateGameFabList : CreateGame });
  }

  /** Friends of the social network who have played lately. */
  @computed get activeFriendsCount(): number {
    const { friends } = this.userStore;
    return friends.filter(friend => friend.isFacebookFriend && this.presenceStore.isActive(friend.id)).length;
  }

  @computed get sections(): readonly CreateGameSection[] {
    return [{ title: loc('create_game_table_section_title'), data: openWays(createGameRows) }];
  }

  async executeDeepLink({ info }: DeepLinkInfo): Promise<void> {
    await this.whenInitialized;
    if (info.qv_screen === DeepLinkScreen.CreateGame) await this.navigateToCreateGameScreen();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CreateGameScreenStore: CreateGameScreenStore;
  }
}
