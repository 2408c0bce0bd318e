/*
 * Finds out where the coins of a collection can be earned at present, asking personal goals, the
 * season pass and flash events in turn. Each gives at most one source, made of a key, a picture
 * and a function that opens the right place. The stores are looked up and read on every call and
 * nothing is cached, so an observer that calls this while rendering stays up to date.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import type { CollectionModel } from '../models/CollectionModel';
import { FeatureTaxonomy } from '../taxonomy/words';

/** Something that pays the coins of a collection, and the way there. */
export interface CoinSource {
  /**
   * Unique within a list, so the dialog also uses it as row key, to pick the title and for
   * tracking.
   */
  readonly key: 'event' | 'goals' | 'season';
  readonly picture: Picture;
  /**
   * May return a promise; the dialog awaits whatever comes back.
   */
  readonly show: () => unknown;
}

/** What pays the coins now. Observable. */
export function coinSourcesOf({ collection_coins }: CollectionModel): readonly CoinSource[] {
  const coins = collection_coins.map(({ product_identifier }) => product_identifier);
  const isCoin = (id: string | undefined) => id !== undefined && coins.includes(id);
  // The fallback to an empty array makes flatMap drop coins without a result: if the first coin
  // finds nothing and the second finds level 12, the answer is level 12. With no hits it is
  // undefined.
  const findFirst = <Found>(find: (coin: string) => Found | undefined) => coins.flatMap(coin => find(coin) ?? [])[0];
  const sources: CoinSource[] = [];

  // Uses find and not get, because the feature may be absent; the source is then left out.
  const goals = DependencyContainer.find(ScreenStoreTypes.PersonalGoals);
  const goal = goals?.findGoalWithCollectionCoins(isCoin);
  if (goals && goal) {
    const show = () => goals.showPersonalGoals(FeatureTaxonomy.collectionPage, goal);
    sources.push({ key: 'goals', picture: Images.icon_goals, show });
  }

  const season = DependencyContainer.find(DomainStoreTypes.SeasonPass);
  const seasonScreens = DependencyContainer.find(ScreenStoreTypes.SeasonPass);
  // Levels are searched only while a season is running; the first coin with a level left to pay
  // decides where the screen scrolls to.
  const level = season?.runningSeason && findFirst(coin => seasonScreens?.findLevelToPay(coin));
  if (level) {
    const show = () => seasonScreens?.showScreenWithSeasonPassTab({ scrollToLevel: level.level });
    sources.push({ key: 'season', picture: Images.icon_source_season, show });
  }

  const events = DependencyContainer.find(DomainStoreTypes.FlashEvent);
  const screens = DependencyContainer.find(ScreenStoreTypes.FlashEvent);
  // An event counts if its completion has not been acknowledged and one of its package products is
  // a coin of this collection. Without the screen store the packages cannot be read, so no event
  // is found.
  const event =
    events?.isEnabled &&
    events.currentVisibleChallenges.find(
      each =>
        !each.challengeModel.localState.isCompletionAcknowledged &&
        screens?.getPackageProducts(each).some(({ product: { product_identifier } }) => isCoin(product_identifier)),
    );
  if (event)
    sources.push({ key: 'event', picture: Images.icon_source_event, show: () => screens?.showInfoDialog(event) });
  // Can be empty, and the dialog then says that nothing pays these coins.
  return sources;
}
