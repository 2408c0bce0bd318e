/*
 * Carries one boost purchase from the press to its outcome. It checks the coins, sends the
 * purchase and hands the answer to the trophy store, which needs the expiration from before. On
 * failure it picks one way on: silence if the player has changed, a question about a new price,
 * the coin store, or an error dialog. Only an answer applied to the same player and club gives
 * true.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import type { PackageModel } from '@/features/economy';
import { isCertainRefusal } from '@/net/request/isRefusal';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import type { BoostPurchase } from '../stores/TrophyBoost';
import '@/ui/texts/uiTexts';
import '../texts/trophyTexts';

/** Where the small store for coins is opened from. */
export const kGuildsTrophyBoostPurchase = 'GuildsTrophyBoostPurchase';
const kTag = 'TrophyBoostPurchaseButton';

const economy = () => DependencyContainer.get(DomainStoreTypes.Economy);
/**
 * A balance equal to the price is enough: 50 coins buy a package for 50, 49 do not.
 */
const lacksCoinsFor = ({ coin_cost: price = 0 }: PackageModel) => economy().coinBalance < price;

/**
 * Its constant false lets buyBoost offer coins and end in one return.
 */
function offerCoinsFor({ coin_cost = 0 }: PackageModel): false {
  DependencyContainer.find(ScreenStoreTypes.Store)?.showCoinsFor({ coin_cost }, kGuildsTrophyBoostPurchase);
  return false;
}

/** Buys hours of a boost for the club. Never fails: the player is told what went wrong, and the answer is false. */
export async function buyBoost(boostPackage: PackageModel): Promise<boolean> {
  GuildsLeaderboardTaxonomy.trackTrophyBoostWidgetClicked();
  if (lacksCoinsFor(boostPackage)) return offerCoinsFor(boostPackage);
  // Player, club, expiration and price are all noted before the first await, because each is
  // compared or handed on afterwards and may have changed by then.
  const isSamePlayer = samePlayer();
  const trophyStore = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
  const guilds = DependencyContainer.get(DomainStoreTypes.Guilds);
  const { currentGuild } = guilds;
  const { trophyBoostExpiration } = trophyStore;
  const { coin_cost: price } = boostPackage;
  let wasRefused = false;
  try {
    const answer = await economy().purchasePackage(boostPackage);
    if (!answer) throw new Error('No answer');
    // The answer belongs to the club it was bought for, so it is not applied to another. The
    // finally below still runs on this return.
    if (!isSamePlayer() || guilds.currentGuild !== currentGuild) return false;
    trophyStore.handleBoostPurchaseResponse(answer as BoostPurchase, trophyBoostExpiration);
    return true;
  } catch (error) {
    wasRefused = isCertainRefusal(error);
    DependencyContainer.get(ServiceTypes.Logging).error(kTag, error);
  } finally {
    // Others may have bought at the same moment, or the answer may have got lost.
    if (currentGuild && isSamePlayer()) guilds.fetchGuildFull(currentGuild.guildId).catch(() => {});
  }
  if (!isSamePlayer()) return false;
  // The price on the package now differs from the one noted. If the player accepts, the purchase
  // starts over, with a new coin check against the new price; without a store to ask, the answer
  // is false.
  if (boostPackage.coin_cost !== price) {
    const isAccepted = await DependencyContainer.find(ScreenStoreTypes.Store)?.confirmNewPrice(boostPackage);
    return Boolean(isAccepted) && buyBoost(boostPackage);
  }
  // Another device has spent them meanwhile.
  if (wasRefused && lacksCoinsFor(boostPackage)) return offerCoinsFor(boostPackage);
  // After an unclear failure the coins may be spent or not, so the inventory is fetched anew.
  economy().refreshInventory();
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('guilds_trophy_boost_error_title')}
      message={loc('guilds_trophy_boost_error_message')}
      buttonText={loc('dialog_ok')}
    />
  ));
  return false;
}
