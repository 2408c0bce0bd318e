import { AppInfoService } from '@/core/build/AppInfoService';
import { compareVersions } from '@/core/rules/RulesService';
import { isObject } from '@/core/utils/isObject';
import type { ChallengeModel } from './ChallengeModel';
import type { IChallengeResponse } from './ChallengeRecord';

/** Whether something from outside can be taken for the record of a challenge. */
export const isChallengeRecord = (record: unknown): record is IChallengeResponse =>
  isObject(record) &&
  Number.isSafeInteger(record['id']) &&
  typeof record['type'] === 'string' &&
  (record['progress'] == null || (Array.isArray(record['progress']) && record['progress'].every(isObject)));

/** Newer servers may tell what this version of the app would get wrong. */
export function isForThisApp({ min_versions }: Partial<IChallengeResponse>): boolean {
  const lowest = min_versions?.[AppInfoService.hubixBundleName()];
  return lowest !== undefined && compareVersions(AppInfoService.hubixBundleVersion(), String(lowest)) >= 0;
}

const progressIn = ({ progress }: Partial<IChallengeResponse>): number =>
  progress?.reduce((sum, goal) => sum + (goal.progress ?? 0), 0) ?? Infinity;

/** Answers and messages overtake each other. Of two from the same moment the one that tells of less progress is the older. */
export function isOutdated(record: Partial<IChallengeResponse>, challenge: ChallengeModel): boolean {
  const [told, known] = [Date.parse(record.updated_at ?? ''), Date.parse(challenge.updated_at)];
  return told < known || (told === known && progressIn(record) < challenge.totalProgress);
}
