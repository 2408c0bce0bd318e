import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { CoinProductType } from '@/features/economy';
import type { CollectionModel } from '../models/CollectionModel';

export const CollectionsInboxMessageType = { EndingReminder: 'ending_reminder', FTUE: 'ftue' } as const;
export type CollectionsInboxMessageType =
  (typeof CollectionsInboxMessageType)[keyof typeof CollectionsInboxMessageType];

const contents = {
  [CollectionsInboxMessageType.FTUE]: {
    id: 'CollectionsIntroFTUE',
    title: 'inbox_feature_collections_title',
    message: 'inbox_feature_collections_message',
  },
  [CollectionsInboxMessageType.EndingReminder]: {
    id: 'CollectionReminderDialog',
    title: 'inbox_feature_collections_reminder_title',
    message: 'inbox_feature_collections_reminder_message',
  },
};

const kPictureSize = 60;
const kTarget = '?qv_action=navigate&qv_screen=collections&qv_disable_dismiss=true&qv_present_modal=true';

/** A tile of the prize, or the prize itself. */
function pictureOf({ capstone }: CollectionModel): string | undefined {
  const { product_identifier: id = '', product_type } = capstone ?? {};
  if (product_type === CoinProductType.Tileset) return `Tileset:${id}`;
  return DependencyContainer.get(DomainStoreTypes.Economy).productMap.get(id)?.imageSource || undefined;
}

/** The player may read it in another language than it was sent in. */
const nameOf = ({ client_configs }: CollectionModel) =>
  Object.fromEntries(
    Object.entries(client_configs?.localizations ?? {}).map(([language, texts]) => [language, texts.collection_name]),
  );

/** Leaves a message about a collection in the inbox, where there is one. It stays until the collection ends. */
export function sendCollectionsInboxMessage(
  collection: CollectionModel | null | undefined,
  type: CollectionsInboxMessageType,
): void {
  const inboxStore = DependencyContainer.find(DomainStoreTypes.Inbox);
  if (!inboxStore?.enabled || !collection) return;
  if (!Object.hasOwn(contents, type)) {
    const message = 'CollectionsStore sendCollectionsInboxMessage received unhandled message type (will not send):';
    DependencyContainer.get(ServiceTypes.Logging).warn(message, type);
    return;
  }
  const { id, message, title } = contents[type];
  const background = collection.getAssetSourceByKey('dialog_background')?.uri;
  const picture = pictureOf(collection);
  const startTimestamp = TimeUtils.serverTime;
  inboxStore.pushToInbox({
    id: id + collection.id,
    title: { locStringKey: title, args: [nameOf(collection)] },
    message: { locStringKey: message },
    startTimestamp,
    endTimestamp: startTimestamp + collection.timeRemainingInMillis,
    ...(picture && { imageUrl: picture }),
    imageSize: kPictureSize,
    ...(background && { backgroundImageUrl: { en: background } }),
    showExpiry: true,
    showExpiryOverlay: type === CollectionsInboxMessageType.EndingReminder,
    ctaText: { locStringKey: 'inbox_cta_view' },
    // Without its number the link would open the newest one.
    ctaDeeplink: `${DependencyContainer.get(DomainStoreTypes.Config).getString('DeeplinkDomain')}${kTarget}&qv_collection_id=${collection.id}`,
  });
}
