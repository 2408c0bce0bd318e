/*
 * Adds a debug section that sets back the values holding the offer up: the move count, the cold
 * launches and the date of the last reward. Registering the tokens supplies the two stores, and
 * the declaration below gives them their types.
 */
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

const tokens = {
  incentivizedFbConnectStore: DomainStoreTypes.IncentivizedFbConnect,
  incentivizedFbConnectUIStore: ScreenStoreTypes.IncentivizedFbConnect,
};
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** What keeps the offer to connect to the social network from coming again. */
export class DebugMenuSectionIncentivizedFbConnect {
  static createSection({
    incentivizedFbConnectStore: store,
    incentivizedFbConnectUIStore: offer,
  }: DebugMenuStores): DebugMenuItemModel {
    // The titles read their values once, while the section is built.
    const section = new DebugMenuItemModel('Incentivized Fb Connect');
    section.addCellModel({
      title: `Reset Move Count (Current Value: ${offer.gameMoveCount})`,
      // 0 is itself a due count, but the cooldown since the last showing still applies.
      onPress: () => offer.debugResetMoveCount(),
    });
    section.addCellModel({
      title: `Reset Number of Cold Launches (Current Value: ${store.numColdLaunches})`,
      onPress: () => store.resetNumColdLaunches(),
    });
    section.addCellModel({
      title: `Reset Reward Claim Cap (isRewardClaimable: ${offer.isClaimable})`,
      // 0 stands for never, which makes the reward claimable again.
      onPress: () => store.setDateLastAcceptedOffer(0),
    });
    return section;
  }
}
