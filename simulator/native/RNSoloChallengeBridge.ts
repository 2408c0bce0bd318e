/*
 * Plans and cancels one local notification that tells the player, in the device's language, that a
 * bot can be played again. Both methods use the same fixed id: that is how the cancelling finds
 * what was scheduled, whichever goal, challenge or bot it was for.
 */
import type { RNSoloChallengeBridge } from '@/features/solo-challenge/notices/RNSoloChallengeBridge';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { Notification } from '../device/deviceNotifications';
import { simulatedDevice } from '../device/simulatedDevice';
import { type Language, languageNamed } from '../rules/letters';
import localNotifications from './RNLocalNotifications';

/** The script gives its own notifications none below 1. */
const kId = 0;

/**
 * Each message has one {0} for the bot's name. The Record type makes the compiler ask for an entry
 * here when a language is added.
 */
const texts: Readonly<Record<Language, readonly [title: string, message: string]>> = {
  en: ['Solo ladder', '{0} is now available to play!'],
  de: ['Sololeiter', '{0} ist wieder bereit für ein Spiel!'],
  es: ['Escalera en solitario', '¡{0} ya puede jugar otra vez!'],
  fr: ['Échelle solo', '{0} t’attend à nouveau !'],
  it: ['Scala in solitaria', '{0} è di nuovo pronto a giocare!'],
  pt: ['Escada solo', '{0} já pode jogar de novo!'],
};

const soloChallengeBridge: RNSoloChallengeBridge = {
  // The delay is in milliseconds, as it is added to Date.now(): 60000 means a minute from now.
  scheduleBotAvailableNotif(_goalIndex, _challengeId, botName, picture, delay) {
    // The language is read when the notification is planned, so a later change of the setting
    // leaves the planned text as it is.
    const [title, message] = texts[languageNamed(simulatedDevice.settings.language)];
    const notification: Notification = {
      id: kId,
      channelId: 'solo-series',
      date: Date.now() + delay,
      title,
      message: message.replace('{0}', botName),
      picture,
      largeIcon: '',
      smallIcon: '',
      tag: 'solo-series',
      identifier: { feature: 'SoloChallenge', type: 'BotUnlock', contentIdentifier: 'default' },
      link: `https://www.lorimo.example/?qv_action=${DeepLinkAction.Navigate}&qv_screen=${DeepLinkScreen.SoloChallengeLadder}`,
    };
    localNotifications.schedule(notification);
  },
  cancelBotAvailableNotif: () => localNotifications.cancel(kId),
};

export default soloChallengeBridge;
