import { action, computed, observable, runInAction } from 'mobx';
import type { StyleProp, ViewStyle } from 'react-native';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import {
  type CreateGameItem,
  createGameCards,
  fabActions,
  type FabActionModel,
  FabTaxonomy,
  openWays,
} from '@/features/games';
import { CurrentUserType } from '@/features/players';
import { NuxTooltipState } from './fabConstants';

/** What home's floating button offers, and to whom. */
export interface IFabStore {
  /** The menu's rows, the nearest to the button first. */
  readonly actions: readonly FabActionModel[];
  /** The style of the menu. */
  readonly style: StyleProp<ViewStyle>;
  /** The main button says what it is for. */
  readonly nuxTooltipEnabled: boolean;
  /** Games begin at the list of cards and not at that of rows. */
  readonly newFlowEnabled: boolean;
  readonly createGameCardOrdering: readonly CreateGameItem[];
}

export class FabStore extends InjectableBase implements IFabStore {
  readonly style = undefined;
  @observable accessor nuxTooltipState = NuxTooltipState.None;
  @observable accessor isMenuOpen = false;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {
    super(ScreenStoreTypes.Fab);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.nuxTooltipState = NuxTooltipState.None;
  }

  @computed get actions(): readonly FabActionModel[] {
    return openWays(fabActions).map(model => ({
      ...model,
      onPress: () => {
        FabTaxonomy.trackFabItemClick(model.key);
        return model.onPress();
      },
    }));
  }

  get nuxTooltipEnabled(): boolean {
    return this.userStore.loggedInUser?.type === CurrentUserType.New;
  }

  get newFlowEnabled(): boolean {
    return this.configStore.getBoolean('CreateGameListEnabled') && this.createGameCardOrdering.length > 0;
  }

  /** As the servers order the cards; those that they do not name come last. */
  @computed get createGameCardOrdering(): readonly CreateGameItem[] {
    const order: readonly string[] = this.configStore.getValue('CreateGameListOrdering');
    const items = createGameCards.all().flatMap(offer => offer()?.item ?? []);
    return items.sort((one, other) => placeIn(order, one) - placeIn(order, other));
  }

  countOpening = (): void => FabTaxonomy.trackFabOpen();

  setMenuOpen = (isOpen: boolean): void => runInAction(() => void (this.isMenuOpen = isOpen));

  @action setNuxTooltipState(state: NuxTooltipState): void {
    this.nuxTooltipState = state;
  }
}

const placeIn = (order: readonly string[], item: string) => (order.includes(item) ? order.indexOf(item) : order.length);

declare module '@/core/container/Token' {
  interface Bound {
    FabStore: FabStore;
  }
}
