/*
 * Fetches an invitation link and passes it to the system's share sheet, with an error dialog if
 * that fails.
 */
import { Share } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';

/** Opens the system's share sheet with a link that leads to a game with the player. */
export async function shareInvitation(): Promise<void> {
  // Made before the first await, so that both later checks refer to the player who asked.
  const isSamePlayer = samePlayer();
  try {
    const link = await DependencyContainer.get(ScreenStoreTypes.Social).getInviteLink('atux');
    if (!isSamePlayer()) return;
    // Caught below, so a missing link ends in the same dialog as a failed request.
    if (!link) throw new Error('There is no link');
    await Share.share({ message: `${loc('atux_invite_message')} ${link}` });
  } catch (error) {
    if (!isSamePlayer()) return;
    const loggingTag = 'AfterTurn shareInvitation';
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <ErrorDialog errorObject={error} loggingTag={loggingTag} />
    ));
  }
}
