/*
 * Passes a score on as the value of a bubble, along with its styling.
 */
import { Bubble, type BubbleProps } from './Bubble';

interface ScoreBubbleProps extends Pick<BubbleProps, 'fontSize' | 'style'> {
  score: number | string;
}

/** The points of a move. */
export const ScoreBubble = ({ score, ...props }: ScoreBubbleProps) => <Bubble value={score} {...props} />;
