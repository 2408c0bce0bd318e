import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CoinProductType } from '@/features/economy';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import './texts/noticeTexts';

export const SeasonPassInboxMessageType = { Start: 'start', Ending: 'ending' } as const;
export type SeasonPassInboxMessageType = (typeof SeasonPassInboxMessageType)[keyof typeof SeasonPassInboxMessageType];

const contents = {
  [SeasonPassInboxMessageType.Start]: {
    id: 'SeasonPassStartDialog',
    title: 'inbox_feature_rewardspass_title',
    message: 'inbox_feature_rewardspass_message',
  },
  [SeasonPassInboxMessageType.Ending]: {
    id: 'SeasonPassEndingSoonDialog',
    title: 'inbox_feature_rewardspass_end_title',
    message: 'inbox_feature_rewardspass_end_message',
  },
};

const kPictureSize = 70;
const kTarget = '?qv_action=navigate&qv_screen=season_pass&qv_disable_dismiss=true&qv_present_modal=true';

/** The season's badge, where there is one to win. */
function badgeOf({ levelRewards }: PersonalDooberEventChallengeModel): string | undefined {
  const products = levelRewards.flatMap(({ rewardVip }) => rewardVip?.packageModel?.firstProduct ?? []);
  const badges = products.flatMap(
    ({ badges, product_type }) => (product_type === CoinProductType.Badge && badges) || [],
  );
  const { badge_id, ...badge } = badges[0] ?? {};
  const badgeStore = DependencyContainer.find(DomainStoreTypes.Badge);
  return badge_id ? badgeStore?.updateBadge({ ...badge, badge_id }).imageUrl : undefined;
}

/** The player may read it in another language than it was sent in. */
const nameOf = ({ seasonPassConfig }: PersonalDooberEventChallengeModel) =>
  Object.fromEntries(
    Object.entries(seasonPassConfig?.localizations ?? {}).map(([language, { season_name }]) => [language, season_name]),
  );

/** Leaves a message about the season in the inbox, where there is one. It stays until the season ends. */
export function sendSeasonPassInboxMessage(
  type: SeasonPassInboxMessageType,
  season = DependencyContainer.get(DomainStoreTypes.SeasonPass).currentSeasonPassChallenge,
): void {
  const inboxStore = DependencyContainer.find(DomainStoreTypes.Inbox);
  if (!inboxStore?.enabled || !season) return;
  const { id, message, title } = contents[type];
  const [badge, background] = [badgeOf(season), season.getAssetSourceByKey('header_bg')?.uri];
  const startTimestamp = TimeUtils.serverTime;
  inboxStore.pushToInbox({
    // What the player has seen of the last season's message counts no more.
    id: `${id}${season.id}`,
    title: { locStringKey: title, args: [nameOf(season)] },
    message: { locStringKey: message },
    startTimestamp,
    endTimestamp: startTimestamp + season.personalChallengeModel.timeLeft,
    imageUrl: badge ? { en: badge } : null,
    imageSize: kPictureSize,
    ...(background && { backgroundImageUrl: { en: background } }),
    showExpiry: true,
    showExpiryOverlay: type === SeasonPassInboxMessageType.Ending,
    expiryPrefix: { locStringKey: 'inbox_expiry_prefix_rewardspass' },
    ctaText: { locStringKey: 'inbox_cta_view' },
    ctaDeeplink: DependencyContainer.get(DomainStoreTypes.Config).getString('DeeplinkDomain') + kTarget,
  });
}
