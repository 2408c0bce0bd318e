import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import type { CarouselCellProps } from '@/features/games-list';
import { AnnouncementCell } from '../AnnouncementCell';
import { ReferralState } from './ReferralState';
import './texts/referralTexts';

/** Invited players are led into play, the others invite. */
async function act(): Promise<void> {
  const { referralState } = DependencyContainer.get(DomainStoreTypes.Referral);
  if (referralState === ReferralState.ReferralStateRecipient) {
    DependencyContainer.get(ScreenStoreTypes.Referral).handleReferralRecipientClick();
    return;
  }
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const { default: ReferralSenderDialog } = await loadedWithTexts(import('./dialogs/ReferralSenderDialog'));
  if (!dialogUIStore.isShowingDialog) dialogUIStore.show(() => <ReferralSenderDialog />);
}

/** The plain invitation, or how far an invited player has come. */
export default observer(function ReferralsCarouselCell(props: CarouselCellProps) {
  const { mysteryBoxImage, widgetSubtitle, widgetTitle } = DependencyContainer.get(ScreenStoreTypes.Referral);
  return (
    <AnnouncementCell
      {...props}
      headerTitle={loc('referrals_widget_announcements')}
      title={widgetTitle}
      subtitle={widgetSubtitle}
      picture={mysteryBoxImage}
      backgroundImage={Images.bg_referals_widget}
      onPress={() => void act()}
    />
  );
});
