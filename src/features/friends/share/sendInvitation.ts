import { Share } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { SocialUIUtils } from './SocialUIUtils';

/** The ways to reach somebody. Links and analytics know them by these words. */
export type ShareChannel = 'facebook' | 'mail' | 'sms' | 'messenger' | 'more';

export interface Invitation {
  /** Text messages have none. */
  readonly subject: string;
  readonly message: string;
  readonly link: string;
}

/** What a sheet says of itself when it closes, in the system's words. */
export type ShareResult = 'sharedAction' | 'dismissedAction';

const facebook = () => DependencyContainer.get(ServiceTypes.Facebook);
const contentOf = ({ subject, message, link }: Invitation) => ({
  contentType: 'link' as const,
  contentTitle: subject,
  contentDescription: message,
  contentUrl: link,
  imageUrl: DependencyContainer.get(DomainStoreTypes.Config).getString('LorimoInviteImageURL'),
});
const resultOf = (isShared: boolean): ShareResult => (isShared ? 'sharedAction' : 'dismissedAction');

const ways: Readonly<Record<ShareChannel, (invitation: Invitation) => Promise<ShareResult | void>>> = {
  facebook: async invitation => resultOf(await facebook().showShareDialog(contentOf(invitation))),
  mail: ({ subject, message, link }) => SocialUIUtils.shareWithMail(subject, message, link),
  sms: ({ message, link }) => SocialUIUtils.shareWithSms(message, link),
  messenger: async invitation => resultOf(await facebook().showMessengerDialog(contentOf(invitation))),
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
