import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { type CasualGameEvent, CasualGameEventType } from '../models/CasualGameEvent';
import '../texts/wheelTexts';

const kPictureSize = 66;
const en = (text: string) => ({ en: text });
/** The player may read it in another language than it was sent in. */
const text = (locStringKey: string) => ({ locStringKey });

/** What the message shows: of a kind that the app knows its own pictures and texts, else the event's. */
function contentsOf(event: CasualGameEvent) {
  if (event.eventType === CasualGameEventType.WordWheelEvent) {
    return {
      localImageKey: en('word_wheel_thumbnail'),
      message: text('inbox_feature_word_wheel_message'),
      title: text('inbox_feature_word_wheel_title'),
    };
  }
  return {
    imageUrl: en(event.logoImageSource?.uri ?? ''),
    backgroundImageUrl: en(event.cellBackgroundImageSource?.uri ?? ''),
    imageSize: kPictureSize,
    message: en(event.message),
    title: en(event.localizedData.title ?? ''),
  };
}

/** Leaves a message about the event in the inbox, where there is one. */
export function sendCasualGameEventInboxMessage(event: CasualGameEvent): void {
  const inboxStore = DependencyContainer.find(DomainStoreTypes.Inbox);
  if (!inboxStore?.enabled) return;
  const domain = DependencyContainer.get(DomainStoreTypes.Config).getString('DeeplinkDomain');
  const target = `?qv_action=navigate&qv_screen=casual_game&qv_content_identifier=${event.id}`;
  const startTimestamp = TimeUtils.serverTime;
  inboxStore.pushToInbox({
    id: `CasualGameEventInfoDialog${event.id}`,
    startTimestamp,
    endTimestamp: startTimestamp + event.challengeModel.timeLeft,
    showExpiry: true,
    ctaText: text('inbox_cta_play'),
    ctaDeeplink: `${domain}${target}&qv_disable_dismiss=true&qv_present_modal=true`,
    ...contentsOf(event),
  });
}
