/*
 * Chooses the section, and sometimes the goal, that the list shows first. Waiting club animations
 * go before even the caller's wish; after them come the wished goal, the wished section, and last
 * a search through the sections. The search asks each section one question, either about rewards
 * or about new goals, and takes the first that says yes. Nothing is stored here: every answer is
 * read from the stores at the time of the call.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { PersonalChallengeModel } from '@/features/challenges';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import type { PersonalGoalDefinition } from '../models/PersonalGoalsSectionData';
import { findClubGoals, type GoalTarget } from '../neighbours';
import type { ListedSection } from './ListedSections';

/** What the list brings into view: a section, or one of its goals. */
export interface Place {
  readonly section: PersonalGoalsSection;
  readonly goal?: PersonalGoalDefinition;
}

type Sections = readonly ListedSection[];

const goalsScreen = () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals);

/**
 * Gives undefined for a challenge type that belongs to no section.
 */
const placeOfGoal = (goal: PersonalGoalDefinition): Place | undefined => {
  const section = goalsScreen().challengeToSectionType.get(goal.personalChallengeModel.type);
  return section && { section, goal };
};

/** Where the list stands when it opens. The caller's wish goes first, then what can be claimed, then what is new. */
export function openingPlace(sections: Sections, { scrollToGoal, scrollToSection }: GoalTarget): Place | undefined {
  const sharedGoals = DependencyContainer.find(ScreenStoreTypes.GuildsSharedGoals);
  if (findClubGoals()?.isEnabled) {
    if (sharedGoals?.shouldShowSharedGoalUnlockAnimation || sharedGoals?.shouldShowSharedGoalLockedRewardTooltip) {
      return { section: PersonalGoalsSection.GuildsSharedGoals };
    }
  }
  const clubs = DependencyContainer.find(ScreenStoreTypes.Guilds);
  const clubGoal = clubs?.shouldShowPGLUnlockAnimation && clubs.guildsSeasonPassCurrentDailyGoalDefinition;
  const goal = clubGoal || scrollToGoal;
  // This ends the choice even when the goal has no section: scrollToSection is not tried after it.
  if (goal) return placeOfGoal(goal);
  if (scrollToSection) return { section: scrollToSection };
  const { isSectionOutOfReach, pglClaimableGoalsCount } = goalsScreen();
  // One question for the whole list. With a count of 1 or more only claimable goals are looked
  // for, and new ones do not matter.
  const isFound = pglClaimableGoalsCount.value > 0 ? hasClaimable : hasNew;
  // The first match in the list's own order wins. Sections out of reach are passed over, and
  // without a match the result is undefined.
  const section = sections.find(each => !isSectionOutOfReach(each.key) && isFound(each));
  return section && { section: section.key };
}

function hasClaimable({ data, key }: ListedSection): boolean {
  // Club goals can also count through a milestone, whatever the section's own challenges say.
  if (key === PersonalGoalsSection.GuildsSharedGoals && findClubGoals()?.hasEligibleMilestone) return true;
  return data.some(challenge => challenge !== null && canBeClaimed(challenge));
}

function canBeClaimed(challenge: PersonalChallengeModel): boolean {
  // Only the challenge's active goal is asked about, not its other goals.
  const goal = goalsScreen().getActiveGoalForChallenge(challenge);
  if (!goal) return false;
  const claimables = DependencyContainer.get(DomainStoreTypes.PersonalGoals).getGoalClaimables(
    challenge.id,
    goal.index,
  );
  // A reward that is already acknowledged no longer counts, even while the store still has it.
  return claimables.some(({ isAcknowledged }) => !isAcknowledged);
}

/**
 * New goals that are all done and claimed do not draw the list. A null in a permanent section
 * counts as nothing new.
 */
const hasNew = ({ data }: ListedSection): boolean =>
  data.some(challenge => challenge?.hasNewGoals && !goalsScreen().areAllChallengeGoalsCompleteAndClaimed(challenge));
