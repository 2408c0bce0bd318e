import { Platform } from 'react-native';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { LocUtils } from '@/core/text/LocUtils';
import { DeepLinkLegacyFeature } from '@/shell/links/vocabulary/deepLinkNames';
import type { ReferralStore } from './ReferralStore';

const kPictureSize = 100;

/** The link with which the player invites others. */
export class ReferralLink {
  constructor(
    private readonly store: ReferralStore,
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly dynamicLinkStore = inject(DomainStoreTypes.DynamicLink),
  ) {}

  /** A short link to the player. It is made once. Fails where none can be made. */
  readonly getReferralLink = async (): Promise<string> => {
    if (this.store.referralLink) return this.store.referralLink;
    const isSamePlayer = samePlayer();
    await this.userStore.whenLoggedInUser;
    const link = await this.dynamicLinkStore.generateShortUrl({
      analytics: { campaign: 'referrals', source: Platform.OS },
      parameters: { ...this.getSenderParameters(), qv_class: 'referrals', qv_phylum: 'dynamicLink' },
      social: this.preview,
    });
    if (isSamePlayer()) this.store.referralLink = link;
    return link;
  };

  /** What every link that pays tells of the player. */
  readonly getSenderParameters = () => {
    const { loggedInUser } = this.userStore;
    return {
      display_name: loggedInUser?.firstName ?? '',
      no_ads_user: String(this.economyStore.hasNoAds),
      user_agent: AppInfoService.userAgent(),
      userid: String(loggedInUser?.id),
      qv_feature: DeepLinkLegacyFeature.Referrals,
    };
  };

  private get preview() {
    if (!this.store.shouldShowCustomText || !LocUtils.isEnglishLocale()) return {};
    const { loggedInUser } = this.userStore;
    const formatter = this.configStore.getString('FacebookProfileUrlFormatter');
    const imageUrl = loggedInUser?.hasImageUrl ? loggedInUser.getImageUrl(kPictureSize, formatter) : null;
    return { title: this.store.inviteTitle, descriptionText: this.store.contentDescription, imageUrl };
  }
}
