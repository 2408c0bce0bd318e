import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';

/** How long the player sees how much is new before it counts as seen, in milliseconds. */
const kGlance = 400;

const store = () => DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);

/** What happens while the player looks at the club's store. */
export class StoreVisit {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private stopWaiting = () => {};
  private hasBegun = false;
  private hasIntroduced = false;
  private isOn = false;

  readonly begin = (): (() => void) => {
    this.isOn = true;
    if (!this.hasBegun) this.refresh();
    this.timer = setTimeout(() => {
      this.stopWaiting = when(
        () => store().isKnown && !DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog,
        () => this.go(),
      );
    }, kGlance);
    return this.end;
  };

  private readonly end = (): void => {
    this.isOn = false;
    clearTimeout(this.timer);
    this.stopWaiting();
  };

  private refresh(): void {
    this.hasBegun = true;
    GuildsLeaderboardTaxonomy.trackStoreTabView();
    const tilesets = DependencyContainer.get(DomainStoreTypes.CustomTiles);
    void tilesets.fetchUserData(true);
    void tilesets.fetchStaticData();
  }

  private go(): void {
    const isDue = store().shouldShowFTUE && !this.hasIntroduced;
    // Free coins that did not come are asked for again.
    if (isDue || !store().hasBeenGrantedFreeCoins) this.introduce();
    else store().setPreviousPurchasableItemsLength();
  }

  /** As a popup, so that no other comes between its dialogs. */
  private introduce(): void {
    this.hasIntroduced = true;
    const show = async () => {
      const { FirstVisit } = await loadedWithTexts(import('../first-visit/FirstVisit'));
      // A player who has left meanwhile sees it when they come back.
      this.hasIntroduced = this.isOn;
      await new FirstVisit(() => this.isOn).run();
      if (this.isOn) store().setPreviousPurchasableItemsLength();
    };
    const uniqueKey = 'GuildsStoreIntroduction';
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Answer,
      uniqueKey,
      show,
      endsWithShow: true,
    });
  }
}
