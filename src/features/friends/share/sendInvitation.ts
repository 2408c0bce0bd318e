import { Share } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { SocialUIUtils } from './SocialUIUtils';

/** The ways to reach somebody. Links and analytics know them by these words. */
export type ShareChannel = 'facebook' | 'mail' | 'sms' | 'messenger' | 'more';

export interface Invitation {
  /** Only mails show it. */
  readonly subject: string;
  readonly message: string;
  readonly link: string;
}

/** What a sheet says of itself when it closes, in the system's words. */
export type ShareResult = 'sharedAction' | 'dismissedAction';

const facebook = () => DependencyContainer.get(ServiceTypes.Facebook);
const resultOf = (isShared: boolean): ShareResult => (isShared ? 'sharedAction' : 'dismissedAction');

const ways: Readonly<Record<ShareChannel, (invitation: Invitation) => Promise<ShareResult | void>>> = {
  facebook: async ({ message, link }) => resultOf(await facebook().showShareDialog({ message, link })),
  mail: ({ subject, message, link }) => SocialUIUtils.shareWithMail(subject, message, link),
  sms: ({ message, link }) => SocialUIUtils.shareWithSms(message, link),
  messenger: async ({ message, link }) => resultOf(await facebook().showMessengerDialog({ message, link })),
  more: async ({ subject, message, link }) => {
    const { action } = await Share.share({ message: `${message} ${link}`, title: subject }, { subject });
    return resultOf(action === Share.sharedAction);
  },
};

/**
 * Opens the channel's app with the invitation in it. Answers what became of it where that is known: other apps tell
 * nothing. Fails where the device lacks the app.
 */
export const sendInvitation = async (channel: ShareChannel, invitation: Invitation): Promise<ShareResult | undefined> =>
  (await ways[channel](invitation)) ?? undefined;
