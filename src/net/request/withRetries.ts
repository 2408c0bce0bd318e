import { isAxiosError } from 'axios';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { RetrySettings } from './RetrySettings';

/** Whether trying again can help: no answer came, though not for want of time, or the server failed. */
const isRetryable = (error: unknown): boolean => {
  if (!isAxiosError(error)) return false;
  return error.response ? error.response.status >= 500 : error.code !== 'ECONNABORTED';
};

/** Sends until it succeeds, the retries are used up or the answer is no longer wanted. */
export async function withRetries<T>(
  send: () => Promise<T>,
  { retries, delay }: RetrySettings,
  isWanted = () => true,
): Promise<T> {
  for (let retry = 1; ; retry++) {
    try {
      return await send();
    } catch (error) {
      if (retry > retries || !isRetryable(error)) throw error;
      await TimeUtils.sleep(delay(retry));
      if (!isWanted()) throw error;
    }
  }
}
