/*
 * Adds a debug section that moves the player along the referral tiers: back to the start, one
 * friend further, or to the end. The count and the progression state live in the domain store and
 * the previous progress in the UI store, so a jump has to set each part it affects.
 */
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type DebugMenuStores, debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { kNoProgress } from '../referrals/tiers/progressOf';
import { TieredReferralsMilestoneCompletionOverlay } from '../referrals/tiers/tierDialogs';
import { TieredReferralsState } from '../referrals/tiers/TieredReferralsStore';

const tokens = {
  tieredReferralsStore: DomainStoreTypes.TieredReferrals,
  tieredReferralsUIStore: ScreenStoreTypes.TieredReferrals,
};
debugStores.register(tokens);
declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

/** The prizes for friends, at any point of the way. */
export class DebugMenuSectionTieredReferrals {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Tiered Referrals');
    // `this` is the class here, so `createSection` has to be called on it and not passed on bare.
    this.addOptions(section, stores);
    return section;
  }

  private static addOptions(section: DebugMenuItemModel, stores: DebugMenuStores): void {
    // The dialog and user stores are not among this module's tokens; `DebugMenuStores` has them
    // from elsewhere.
    const { dialogUIStore, tieredReferralsStore: tiers, tieredReferralsUIStore, userStore } = stores;
    const current = `(Current Value: ${userStore.loggedInUser?.referral_tier ?? 'none'})`;
    section.addCellModel({
      title: 'Show Milestone Completion Overlay',
      onPress: () => dialogUIStore.show(() => <TieredReferralsMilestoneCompletionOverlay />),
    });
    section.addCellModel({
      title: `Reset Tiered Referrals Count ${current}`,
      onPress: () => {
        // The count alone would leave a completed state and the old progress behind, so all three
        // are set back.
        void tiers.setTierCount(0);
        tiers.setTierProgressionState(TieredReferralsState.InProgress);
        tieredReferralsUIStore.setPreviousProgress(kNoProgress);
      },
    });
    section.addCellModel({
      title: `Increment Tiered Referrals Count ${current}`,
      onPress: () => void tiers.setTierCount(tiers.count + 1),
    });
    section.addCellModel({
      title: 'Set to All Tiers Completion State',
      onPress: () => {
        const last = tiers.getTierThreshold(tiers.lastTier);
        // False means that the last tier has no threshold; nothing is changed then, not even the
        // state.
        if (last === false) return;
        void tiers.setTierCount(Number(last));
        tiers.setTierProgressionState(TieredReferralsState.Completed);
      },
    });
  }
}
