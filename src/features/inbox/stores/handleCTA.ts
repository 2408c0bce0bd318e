/*
 * Routes a message by its type before its link is considered, so a reward or package message never
 * has its link followed. A gift is handed to the deep-link store as parameters, and no result
 * comes back here; a purchase is awaited and, when it succeeds, hides the message in the store
 * passed in. A message that lacks the data for its path is left as it is.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { kStoreCoinProductId } from '@/features/economy';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { InboxMessageModel } from '../models/InboxMessageModel';
import { InboxMessageType } from '../models/inboxNames';
import type { InboxScreenStore } from './InboxScreenStore';

/** Claims the message's gift, sells its package or follows its link. */
export async function handleCTA(message: InboxMessageModel, store: InboxScreenStore): Promise<void> {
  const { ctaDeeplink, msgType } = message.record;
  if (msgType === InboxMessageType.Reward) return claim(message);
  if (msgType === InboxMessageType.Iap) return buy(message, store);
  if (!ctaDeeplink) return;
  const deepLinkStore = DependencyContainer.get(ScreenStoreTypes.DeepLink);
  // The app's own navigation gets the first chance; a link that the deep-link store declines goes
  // to `openExternalLink`.
  if (deepLinkStore.canHandleLink(ctaDeeplink)) await deepLinkStore.handleLink(ctaDeeplink);
  else await openExternalLink(ctaDeeplink);
}

/** What became of it comes as an event. */
async function claim({ convMsgId, id, record: { ctaReward } }: InboxMessageModel): Promise<void> {
  if (!ctaReward) return;
  await DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
    qv_action: DeepLinkAction.Navigate,
    qv_screen: DeepLinkScreen.IncentivizedDeepLink,
    qv_grant_id: ctaReward,
    qv_inbox_message_id: id,
    qv_inbox_conversation_message_id: String(convMsgId),
    qv_stay_on_current_screen: true,
    qv_user_authentication_not_required: true,
    qv_wait_for_optimizations: true,
  });
}

/** Once: then the message goes. */
async function buy({ convMsgId, id, record: { ctaIap } }: InboxMessageModel, store: InboxScreenStore): Promise<void> {
  // A package that the economy does not know ends the purchase here, with the message still in
  // place.
  const packageModel = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(ctaIap);
  if (!packageModel) return;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const { value: isBought } = await storeScreenStore.purchasePackageWithFailureReason(
    packageModel,
    () => storeScreenStore.showDefaultMinistore(kStoreCoinProductId, Taxonomy.inbox),
    Taxonomy.inbox,
    false,
    null,
    false,
    null,
    { class: Taxonomy.inbox, family: id, genus: convMsgId },
  );
  // A purchase that did not go through leaves the message, so its offer can be taken up later.
  if (isBought) store.markMessageAsHidden(id);
}
