import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { PersonalGoalModel } from '@/features/challenges';
import type { CoinProductModel } from '@/features/economy';

const kNotice = 'CollectionCoinEarnedInlineNotification';
const kNoticeTime = 4 * kSecondInMillis;

type Goal = Pick<PersonalGoalModel, 'rewards'>;

const screens = () => DependencyContainer.get(ScreenStoreTypes.Collections);

/** Coins that goals pay. */
export class GoalCoins {
  constructor(
    private readonly collectionsStore = inject(DomainStoreTypes.Collections),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The goal's coins that a running collection takes, or else its first ones. */
  readonly collectionCoinRewardForGoal = ({ rewards: { collection_coins = [] } }: Goal) =>
    collection_coins.find(({ collection_coin_product_identifier: id }) =>
      screens().getActiveCollectionByCollectionCoinIdentifier(id),
    ) ?? collection_coins[0];

  readonly shouldShowCollectionCoinOnPGLGoal = (goal: Goal): boolean => {
    const id = this.collectionCoinRewardForGoal(goal)?.collection_coin_product_identifier;
    if (!this.collectionsStore.enabled || !id || !this.economyStore.productMap.has(id)) return false;
    return screens().getActiveCollectionByCollectionCoinIdentifier(id) !== undefined;
  };

  /** A goal that pays this coin shows: what the player has of its collection may have changed elsewhere. */
  readonly validateCollectionForCollectionCoin = (coinId: string): void => {
    const collection = screens().getActiveCollectionByCollectionCoinIdentifier(coinId);
    if (collection && !collection.wasDataFetchedThisSession)
      void this.collectionsStore.fetchCollectionDataForIds([Number(collection.id)]);
  };

  /** Says how many coins have come. Those of the goal's row fly into it. */
  readonly showCollectionCoinEarnedNotif = async (collectionCoin: CoinProductModel, amount: number): Promise<void> => {
    const isSamePlayer = samePlayer();
    try {
      const { CollectionCoinEarnedInlineNotification: Notice } = await loadedWithTexts(
        import('../goals/CollectionCoinEarnedInlineNotification'),
      );
      if (!isSamePlayer()) return;
      const collection = screens().collectionByCollectionCoin(collectionCoin.product_identifier);
      DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification({
        kind: 'answer',
        uniqueIdentifier: kNotice,
        showClose: true,
        autoDismissTime: kNoticeTime,
        renderContent: () => (
          <Notice
            collectionCoin={collectionCoin}
            collectionCoinRewardAmount={amount}
            collectionName={collection?.localizedCollectionName ?? ''}
          />
        ),
      });
    } catch (error) {
      this.loggingService.error('CollectionsScreenStore', error);
    }
  };
}
