import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import type { PersonalChallengeModel } from '@/features/challenges';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { currentGoalRowColours } from '../cells/goalRowColours';
import { Tag } from '../cells/goalTags';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import type { PersonalGoalsSectionData } from '../models/PersonalGoalsSectionData';
import { PremiumHeaderOverlay, PremiumSlide } from './PremiumHeader';
import { EnteringCheck, SectionChecks } from './SectionChecks';
import { SectionHead } from './SectionHead';
import { getExpectedSectionHeaderHeight } from './sectionHeaderHeight';
import { SectionCountdown } from './SectionCountdown';
import './texts/goalListTexts';

interface PersonalGoalsSectionHeaderProps {
  title: string;
  sectionType: PersonalGoalsSection;
  challenges: PersonalGoalsSectionData['data'];
  /** The header has a place for each goal's check. */
  showCheckmarks: boolean;
  /** It is all that shows of the section. */
  isArchived: boolean;
}

const { ExtWeeklyChallenge, PremiumDailyGoals, SeasonalChallenge, WeekendChallenge } = PersonalGoalsSection;
const extra: readonly PersonalGoalsSection[] = [ExtWeeklyChallenge, WeekendChallenge, SeasonalChallenge];
const kDailyGoals = 4;

/** What a section is called, how long it lasts or when the next one comes, and whether it is new or done. */
export const PersonalGoalsSectionHeader = observer(function PersonalGoalsSectionHeader({
  title,
  sectionType,
  challenges,
  showCheckmarks,
  isArchived,
}: PersonalGoalsSectionHeaderProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.PersonalGoals);
  const checks = useChecks(challenges[0] ?? null, showCheckmarks && !isArchived);
  const colours = currentGoalRowColours();
  const isNarrow = useIsNarrow();
  const isCompleteAndClaimed = challenges.every(store.areAllChallengeGoalsCompleteAndClaimed);
  const isNew = !isCompleteAndClaimed && challenges.some(challenge => challenge?.hasNewGoals);
  // A narrow column has room for one tag beside the title, and so has every column beside those that are longer than in English.
  const hasRoomForTags = !isNarrow && LocUtils.isEnglishLocale();
  const isExtra = extra.includes(sectionType) && (!isNew || hasRoomForTags);
  const isPremium = sectionType === PremiumDailyGoals;
  const hasRoom = !checks || (checks.length <= kDailyGoals && LocUtils.isEnglishLocale());
  const isOver = isArchived && store.areAllActiveChallengesComplete;
  const header = (
    <SectionHead
      title={title}
      height={getExpectedSectionHeaderHeight({ key: sectionType })}
      tags={
        <>
          {isNew && <Tag text={loc('pgl_section_header_new')} {...newColours} />}
          {isExtra && <Tag text={loc('pgl_section_header_extra')} {...colours.extra} />}
        </>
      }
      cover={isPremium && <PremiumHeaderOverlay />}
      style={isPremium && styles.premium}
    >
      {checks && <SectionChecks checks={checks} color={colours.text} />}
      {hasRoom && !isOver && (
        <SectionCountdown
          sectionType={sectionType}
          challenges={challenges}
          isCompleteAndClaimed={isCompleteAndClaimed}
        />
      )}
      {(isArchived || (isCompleteAndClaimed && !showCheckmarks)) && <EnteringCheck />}
    </SectionHead>
  );
  return isPremium ? <PremiumSlide>{header}</PremiumSlide> : header;
});

/** For each goal whether it is done and claimed, those first. A day without goals has four empty places. */
function useChecks(challenge: PersonalChallengeModel | null, isWanted: boolean): readonly boolean[] | undefined {
  const store = DependencyContainer.get(DomainStoreTypes.PersonalGoals);
  if (!isWanted) return undefined;
  if (!challenge) return Array.from({ length: kDailyGoals }, () => false);
  return challenge.progress
    .map(({ completed, index }) => completed && store.getGoalClaimables(challenge.id, index).length === 0)
    .toSorted((one, other) => Number(other) - Number(one));
}

const newColours = { ground: PrimaryColors.sunflower, color: NeutralColors.chocolateChip };

const styles = StyleSheet.create({ premium: { paddingLeft: 41 } });
