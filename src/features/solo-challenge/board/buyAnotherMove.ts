import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { kOneMoreMovePackage } from '../models/soloConstants';
import '../texts/soloChallengeTexts';

/** For the analytics of the small store, which opens where coins are missing. */
const kContext = 'solo_series_another_move';

export const anotherMove = () => DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(kOneMoreMovePackage);

/** Pays for one more move. Players who lack coins are led to more first. Never fails: they are told what went wrong. */
export async function buyAnotherMove(): Promise<boolean> {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isSamePlayer = samePlayer();
  const packageModel = anotherMove();
  if (!packageModel) return false;
  const isAffordable = () => isSamePlayer() && economyStore.coinBalance >= (packageModel.coin_cost ?? 0);
  if (!isAffordable()) {
    const store = DependencyContainer.find(ScreenStoreTypes.Store);
    const wanted = { coin_cost: packageModel.coin_cost ?? 0 };
    await store?.showCoinsFor(wanted, kContext, true).whenDismissed;
    if (!isAffordable()) return false;
  }
  const { coin_cost: price } = packageModel;
  try {
    if (await economyStore.purchasePackage(packageModel)) return isSamePlayer();
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).warn('buyAnotherMove', error);
  }
  // If the price has changed, the dialog shows the new one already.
  if (isSamePlayer() && packageModel.coin_cost === price) void tellFailure();
  return false;
}

const tellFailure = () =>
  showErrorDialog({
    loggingTag: 'buyAnotherMove',
    title: loc('solo_series_another_move_failed_title'),
    message: loc('solo_series_another_move_failed_message'),
  });
