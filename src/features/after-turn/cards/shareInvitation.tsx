import { Platform, Share } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';

/** Opens the system's share sheet with a link that leads to a game with the player. */
export async function shareInvitation(): Promise<void> {
  try {
    const link = await makeLink();
    if (!link) throw new Error('There is no link');
    await Share.share({ message: `${loc('atux_invite_message')} ${link}` });
  } catch (error) {
    const loggingTag = 'AfterTurn shareInvitation';
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <ErrorDialog errorObject={error} loggingTag={loggingTag} />
    ));
  }
}

const makeLink = (): Promise<string> =>
  DependencyContainer.get(DomainStoreTypes.DynamicLink).generateShortUrl({
    analytics: { campaign: 'invite', medium: 'atux', source: Platform.OS },
    parameters: {
      qv_action: DeepLinkAction.Game,
      qv_class: 'invite',
      qv_opponent_id: DependencyContainer.get(DomainStoreTypes.User).currentUserId ?? undefined,
      qv_phylum: 'dynamicLink',
    },
    social: { title: loc('atux_invite_message') },
  });
