/*
 * Draws the notice from the ladder that is current at the moment of the call, with the picture of
 * a bot beside the text. If there is none, it logs an error and uses fixed texts, so that the
 * caller gets an element in either case.
 */
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { AvatarSize } from '@/ui/theme/tokens';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { flashNoticeText } from './FlashNotice';
import './texts/flashTexts';

/** The notice of a new event, for players who have the app open. */
export function renderFlashNotice({ soloChallengeStore }: SoloChallengeUIStore) {
  const ladder = soloChallengeStore.currentChallenge;
  if (ladder) {
    // Goal 0 is the first on the ladder, so its bot is the face of the event.
    const bot = () => <SoloBotAvatar challengeId={ladder.challengeModel.id} goalIndex={0} size={AvatarSize.Small} />;
    return <DefaultInlineNotification {...flashNoticeText(ladder)} renderLeftDecoration={bot} />;
  }
  const message = 'No current challenge available for inline notification';
  DependencyContainer.get(ServiceTypes.Logging).error('FlashSoloChallengeUIStore', message);
  return (
    <DefaultInlineNotification
      title={loc('flash_solo_challenge_available_notification_fallback_title')}
      message={loc('flash_solo_challenge_available_notification_fallback_message')}
    />
  );
}
