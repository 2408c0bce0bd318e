import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import type { PackageModel } from '@/features/economy';
import { isCertainRefusal } from '@/net/request/isRefusal';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { kindOfGame, type OpenGame } from '../models/OpenGame';
import '../texts/powerUpTexts';
import '../word-strength/texts/wordStrengthTexts';

interface Upgrade {
  readonly packageModel: PackageModel | undefined;
  readonly open: OpenGame;
  /** For the analytics of the small store, which opens where coins are missing. */
  readonly context: string;
  /** What the texts for a failure begin with. */
  readonly texts: 'heat_map' | 'vision' | 'SwapPlus' | 'word_strength';
}

/** Pays for an upgrade with coins. Never fails: the player is told what went wrong, and the answer is false. */
export async function buyUpgrade(upgrade: Upgrade): Promise<boolean> {
  const { packageModel, open, context, texts } = upgrade;
  if (!packageModel) return false;
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const lacksCoins = () => economyStore.coinBalance < (packageModel.coin_cost ?? 0);
  const offerCoins = () => {
    const wanted = { coin_cost: packageModel.coin_cost ?? 0 };
    DependencyContainer.find(ScreenStoreTypes.Store)?.showCoinsFor(wanted, context);
    return false;
  };
  if (lacksCoins()) return offerCoins();
  const { coin_cost: price } = packageModel;
  const isSamePlayer = samePlayer();
  const debugMessage = `Error when purchasing package with identifier: ${packageModel.package_identifier}`;
  let wasRefused = false;
  try {
    const answer = await economyStore.purchasePackage(packageModel, undefined, kindOfGame(open));
    if (answer) return isSamePlayer();
  } catch (error) {
    wasRefused = isCertainRefusal(error);
    DependencyContainer.get(ServiceTypes.Logging).error(`buyUpgrade ${debugMessage}`, error);
  }
  if (!isSamePlayer()) return false;
  if (packageModel.coin_cost !== price) {
    const isAccepted = await DependencyContainer.find(ScreenStoreTypes.Store)?.confirmNewPrice(packageModel);
    return Boolean(isAccepted) && buyUpgrade(upgrade);
  }
  // Another device has spent them meanwhile.
  if (wasRefused && lacksCoins()) return offerCoins();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <ErrorDialog
      debugMessage={debugMessage}
      loggingTag=""
      title={loc(`${texts}_plus_purchase_error_title`)}
      message={loc(`${texts}_plus_purchase_error_message`)}
    />
  ));
  return false;
}
