import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { hasLeft } from '@/ui/loading/hasLeft';
import { LoadingSpinnerDialog } from '@/ui/loading/LoadingSpinnerDialog';
import { sendInvitation } from '../share/sendInvitation';
import type { PlayedWord } from './lastOwnWord';
import { Moment } from './moments';
import { ShareableMomentsTaxonomy } from './ShareableMomentsTaxonomy';
import { ShareOptionsDialog, type ShareTarget, ThankYouDialog } from './shareDialogs';
import './texts/momentTexts';

interface SharedMoment {
  readonly moment: Moment;
  readonly value: number;
  /** Nothing where the board has gone on. */
  readonly played: PlayedWord | undefined;
}

/** Making a link takes a moment. */
const kPatience = 10 * kSecondInMillis;

function messageOf({ moment, value, played }: SharedMoment): string {
  if (played?.word) return sprintf(loc('shareable_moments_share_word'), played.word, played.points);
  const texts = {
    [Moment.HighScoringWord]: loc('shareable_moments_share_high_scoring_word'),
    [Moment.LifetimeMove]: loc('shareable_moments_share_lifetime_move'),
    [Moment.DailyMove]: loc('shareable_moments_share_daily_move'),
    [Moment.Streak]: loc('shareable_moments_share_streak'),
  };
  return sprintf(texts[moment], numberText(value));
}

/** The system's sheet takes text and link to wherever the player wants them. Otto thanks only for what was sent. */
export async function shareMoment(shared: SharedMoment): Promise<void> {
  const { moment, value } = shared;
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const isSamePlayer = samePlayer();
  const options = dialogUIStore.show<ShareTarget>(() => <ShareOptionsDialog moment={moment} threshold={value} />);
  await options.whenDismissed;
  const target = options.result;
  if (!target || !isSamePlayer()) return;
  ShareableMomentsTaxonomy.trackShareClick(target, moment, value);
  const spinner = dialogUIStore.show(() => <LoadingSpinnerDialog />);
  const isWaiting = () => isSamePlayer() && !hasLeft(spinner);
  try {
    const getLink = DependencyContainer.get(ScreenStoreTypes.Social).getInviteLink(target);
    const link = await promiseWithTimeout(getLink, kPatience);
    await spinner.dismiss();
    if (!isWaiting()) return;
    if (!link) throw new Error('There is no link');
    const subject = loc('shareable_moments_share_subject');
    const result = await sendInvitation('more', { subject, message: messageOf(shared), link });
    if (result === 'sharedAction' && isSamePlayer()) dialogUIStore.show(() => <ThankYouDialog />);
  } catch (error) {
    await spinner.dismiss();
    if (isWaiting()) {
      dialogUIStore.show(() => <ErrorDialog errorObject={error} loggingTag="ShareableMomentsUIStore onSharePress" />);
    }
  }
}
