import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import ReferralSenderDialog from './dialogs/ReferralSenderDialog';
import { TieredReferralsFTUEDialog } from './tiers/tierDialogs';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** The dialogs that come by themselves. */
export const showTieredReferralsIntroduction = () => dialogUIStore().show(() => <TieredReferralsFTUEDialog />);
export const showReferralSenderDialog = () => dialogUIStore().show(() => <ReferralSenderDialog />);
