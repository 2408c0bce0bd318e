import { CasualGameStatus, type GameData, opensAt, type Puzzle } from '@/features/events/word-wheel/models/gameData';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { serverNow, text } from './address';

const kPhases = 3;

const nav = document.getElementById('phases')!;

interface Standing {
  readonly gameData: GameData;
  readonly goal: number;
  readonly puzzle: Puzzle | undefined;
  /** What the next phase costs. Without it the player has to solve what is open first. */
  readonly price?: string | undefined;
  /** The player wants to open what is still locked. */
  readonly onNext: () => void;
}

const timeText = (time: number) =>
  time > kHourInMillis
    ? text('hours', Math.ceil(time / kHourInMillis))
    : text('minutes', Math.ceil(time / kMinuteInMillis));

/** One that was opened early has the time of the phase before it: their size tells them apart. */
const phasesOf = (puzzles: readonly Puzzle[]): readonly (readonly Puzzle[])[] => {
  const size = Math.ceil(puzzles.length / kPhases);
  return Array.from({ length: kPhases }, (_, index) => puzzles.slice(index * size, (index + 1) * size));
};

function numberOf({ id, number, status }: Puzzle, current: Puzzle | undefined, first: number): HTMLElement {
  const place = document.createElement('b');
  if (status === CasualGameStatus.Complete) place.className = 'ok';
  else {
    place.className = id === current?.id ? 'at' : '';
    place.textContent = String(number - first);
  }
  return place;
}

/** Which puzzles there are, and when the next ones open. */
export function showPhases({ gameData, goal, price, puzzle, onNext }: Standing): void {
  const isBonus = (puzzle?.number ?? 0) > goal;
  const shown = isBonus ? gameData.puzzles.slice(goal).slice(-3) : gameData.puzzles.slice(0, goal);
  const phases = isBonus ? [shown] : phasesOf(shown);
  const next = phases.find(phase => opensAt(phase[0]!) > serverNow());
  nav.replaceChildren(
    ...phases.map(phase => {
      const wait = opensAt(phase[0]!) - serverNow();
      const isForSale = phase === next && price !== undefined;
      const element = document.createElement(isForSale ? 'button' : 'span');
      element.className = wait > 0 ? 'phase shut' : 'phase';
      element.classList.toggle(
        'on',
        phase.some(({ id }) => id === puzzle?.id),
      );
      element.classList.toggle('bonus-set', isBonus);
      if (isForSale) {
        if (Number(price))
          element.append(Object.assign(new Image(), { src: '/src/assets/img/icon_coin_small.webp', alt: '' }));
        element.append(price);
        element.onclick = onNext;
      } else if (wait > 0) element.append(timeText(wait));
      else element.append(...phase.map(each => numberOf(each, puzzle, isBonus ? phase[0]!.number - 1 : 0)));
      return element;
    }),
  );
}
