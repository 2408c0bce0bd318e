import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { StreakDialogForOpponent } from './streakDialogs';

export interface BoardStreakDialogProps {
  /** Without one, the opponent on the board. */
  userId?: number | string;
}

/** What the board asks for by name, where it does not leave the dialog to the script. */
export default function BoardStreakDialog({ userId }: BoardStreakDialogProps) {
  const { attachedGame } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  return <StreakDialogForOpponent userId={Number(userId) || (attachedGame?.opponent?.id ?? 0)} />;
}
