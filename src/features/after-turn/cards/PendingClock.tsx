import { CountdownClock } from '@/ui/progress/CountdownClock';
import { CommonAfterTurnStyles } from '../dialog/AfterTurnConstants';

/** How long a game has waited, in a card's corner. */
export const PendingClock = ({ timePending }: { timePending: number }) => (
  <CountdownClock
    adjustsFontSizeToFit
    numComponents={1}
    timeRemaining={timePending}
    style={CommonAfterTurnStyles.clock}
    imageStyle={CommonAfterTurnStyles.clockImage}
    textStyle={CommonAfterTurnStyles.clockText}
  />
);
