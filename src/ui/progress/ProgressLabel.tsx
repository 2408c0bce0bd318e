import { observer } from 'mobx-react-lite';
import type { ProgressBarProps } from './ProgressBar';

type ProgressLabelProps = Pick<ProgressBarProps, 'progress' | 'goal' | 'canOverflow'> & {
  render: NonNullable<ProgressBarProps['renderText']>;
};

/** The text on a progress bar. It follows what `render` reads, the language for one. */
export const ProgressLabel = observer(function ProgressLabel({
  progress = 0,
  goal = 0,
  canOverflow = false,
  render,
}: ProgressLabelProps) {
  return render(canOverflow ? progress : Math.min(progress, goal), goal);
});
