import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { showWeeklyChallenge } from '@/features/challenges';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { EventPlateColors } from '../featureColours';
import { EventCell, EventProgress } from '../slots';

/** The week's challenge on the Events tab. */
export default observer(function WeeklyChallengeCarouselCell(props: CarouselCellProps) {
  const challenge = DependencyContainer.get(DomainStoreTypes.Challenges).currentWeeklyChallenge;
  const { badgeImageSource, goalText, title } = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  if (!challenge) return null;
  const [goal] = challenge.progress;
  return (
    <EventCell
      title={title}
      description={goalText}
      picture={badgeImageSource}
      plate={EventPlateColors.weekly}
      challengeModel={challenge}
      isCompleted={challenge.isCompleted}
      onPress={pressOnCell(props, showWeeklyChallenge)}
    >
      {goal && <EventProgress progress={challenge.totalProgress} goal={goal.goal_value} />}
    </EventCell>
  );
});
