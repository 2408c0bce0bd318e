/*
 * Draws the event cell of the famous bot from the Celebribots store: who it is, how long it stays
 * and how far the player has come. As an observer it redraws when one of the values it reads
 * changes. A press goes through pressOnCell and names no opponent.
 */
import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { EventCell, EventProgress } from '@/features/events';
import { type CarouselCellProps, pressOnCell } from '@/features/games-list';
import { PracticePartnersGameContext } from '../partners/PracticePartnersTaxonomy';
import { kCelebribotPlate } from './featureColours';

/** The famous bot on the Events tab. A press leads to its game. */
export default observer(function CelebribotEventCell(props: CarouselCellProps) {
  const store = DependencyContainer.get(DomainStoreTypes.Celebribots);
  // Only a remaining time of exactly 0 counts as expired. Wins may pass the goal: 4 victories with
  // 3 required still show the cell as completed.
  const { activeCelebribot, remainingTimeMillis: timeLeft, requiredWins, victories } = store;
  return (
    <EventCell
      title={activeCelebribot?.displayName ?? ''}
      description={sprintf(loc('celebribots_event_description', { count: requiredWins }), numberText(requiredWins))}
      picture={Images.event_celebrity}
      plate={kCelebribotPlate}
      challengeModel={{ isExpired: timeLeft === 0, timeLeft }}
      isCompleted={victories >= requiredWins}
      onPress={pressOnCell(props, () => store.startGame(undefined, PracticePartnersGameContext.Manual))}
    >
      <EventProgress progress={victories} goal={requiredWins} />
    </EventCell>
  );
});
