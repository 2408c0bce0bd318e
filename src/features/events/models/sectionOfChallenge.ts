import type { ChallengeModel } from '@/features/challenges';
import { type InGameEventsSection, InGameEventsSectionStatus } from './InGameEventsSection';

interface Details {
  /** Which of its feature's events this is, if there are several. */
  readonly entryId?: string;
  /** Unless the challenge's own goals tell. */
  readonly isCompleted?: boolean;
  /** In place of the usual one. */
  readonly status?: InGameEventsSectionStatus;
}

/** An event that is a challenge, as the Events tab lists it. */
export function sectionOfChallenge(
  section: string,
  challenge: ChallengeModel,
  { entryId, isCompleted = challenge.isCompleted, status }: Details = {},
): InGameEventsSection {
  return {
    identifier: String(challenge.id),
    status: status ?? getStatusForChallenge(challenge, isCompleted),
    startedAt: challenge.startTime,
    timeLeft: challenge.timeLeft,
    carouselSectionData: { section, ...(entryId !== undefined && { entryId }) },
    taxonomyInfo: { phylum: challenge.name },
    markAsSeen: () => challenge.markChallengeSeenInEventsTab(),
  };
}

function getStatusForChallenge({ localState }: ChallengeModel, isCompleted: boolean): InGameEventsSectionStatus {
  if (isCompleted) return InGameEventsSectionStatus.Completed;
  return localState.isSeenInEventsTab ? InGameEventsSectionStatus.Seen : InGameEventsSectionStatus.New;
}
