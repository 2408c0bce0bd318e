import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isRefusal } from './isRefusal';

/**
 * For what a player has earned or played: a server that is busy, or just being changed, may refuse anything. Only a second
 * refusal counts, unless the first one is an answer by itself.
 */
export async function askTwice<Answer>(
  ask: () => Promise<Answer>,
  isAnswer: (refusal: unknown) => boolean = () => false,
  pause = kSecondInMillis,
): Promise<Answer> {
  const isSamePlayer = samePlayer();
  try {
    return await ask();
  } catch (error) {
    if (!isRefusal(error) || isAnswer(error)) throw error;
    await TimeUtils.sleep(pause);
    if (!isSamePlayer()) throw error;
    return ask();
  }
}
