import { openDialog } from './script';
import { shareOf } from './view/positions';

/** The script's own words, at the board's chat button. Where that lies behind "More", there. */
export function showChatIsBack(): void {
  const board = document.querySelector('.gameboard');
  const button =
    board?.querySelector(':not(.sheet *)[data-about="chat"]') ?? board?.querySelector('[data-about="more"]');
  if (!board || !button) return;
  const positionableProps = shareOf(button.getBoundingClientRect(), board.getBoundingClientRect());
  void openDialog('ChatReenabledGameboardTooltip', { positionableProps });
}
