import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ShareDialog } from '../../share/ShareDialog';
import { ReferralTaxonomy } from '../ReferralTaxonomy';
import '../texts/referralTexts';

/** Invites friends, and says what there is in it for both. */
const ReferralSenderDialog = observer(function ReferralSenderDialog() {
  const referralStore = DependencyContainer.get(DomainStoreTypes.Referral);
  const { dialogSubtitle, dialogTitle } = DependencyContainer.get(ScreenStoreTypes.Referral);
  return (
    <ShareDialog
      title={dialogTitle}
      text={dialogSubtitle}
      message={loc('tiered_referrals_invite_generic')}
      subject={loc('tiered_referrals_email_title')}
      getLink={() => referralStore.getReferralLink()}
      onSharePressed={ReferralTaxonomy.trackInvitePressed}
      loggingTag="ReferralSenderDialog"
    />
  );
});

export default ReferralSenderDialog;
