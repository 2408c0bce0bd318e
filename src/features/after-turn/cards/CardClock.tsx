import { CountdownClock } from '@/ui/progress/CountdownClock';
import { CommonAfterTurnStyles } from '../dialog/AfterTurnConstants';

/** A time in a card's corner, in milliseconds. */
export const CardClock = ({ time }: { time: number }) => (
  <CountdownClock
    adjustsFontSizeToFit
    numComponents={1}
    timeRemaining={time}
    style={CommonAfterTurnStyles.clock}
    imageStyle={CommonAfterTurnStyles.clockImage}
    textStyle={CommonAfterTurnStyles.clockText}
  />
);
