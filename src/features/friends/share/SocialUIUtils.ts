import { Linking } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { getLastPlayedText } from '@/features/players';

/** Texts hold whatever players and translators write: an "&" must neither end them nor add to the link. */
const queryOf = (values: Readonly<Record<string, string>>): string =>
  Object.entries(values)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');

/** Hands a message and a link to other apps. Each fails where the device has no app for it. */
export class SocialUIUtils {
  static readonly getLastPlayedText = getLastPlayedText;

  static async shareWithMail(subject: string, message: string, link: string): Promise<void> {
    await Linking.openURL(`mailto:?${queryOf({ subject, body: `${message} ${link}` })}`);
  }

  static async shareWithSms(message: string, link: string): Promise<void> {
    await Linking.openURL(`sms:${isAndroid() ? '?' : '&'}${queryOf({ body: `${message} ${link}` })}`);
  }

  static async shareWithWhatsApp(message: string, link: string): Promise<void> {
    await Linking.openURL(`whatsapp://send?${queryOf({ text: `${message} ${link}` })}`);
  }
}
