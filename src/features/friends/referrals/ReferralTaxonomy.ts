import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import type { ShareChannel } from '../share/sendInvitation';

/** The ways to send a referral, as the analytics know them. */
const words: Readonly<Record<ShareChannel, string>> = {
  mail: 'email',
  sms: 'sms',
  messenger: 'fb_messenger',
  facebook: 'fb',
  more: 'share',
};

/** What players make of invitations that pay. */
export class ReferralTaxonomy {
  static trackInvitePressed = (channel: ShareChannel) =>
    countFlow({
      kingdom: 'referral',
      phylum: 'invite_dialog',
      class: Taxonomy.clicked,
      family: 'no_mfs',
      genus: words[channel],
    });
}
