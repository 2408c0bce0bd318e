/*
 * Offers the ways on from a finished ladder game, both on the closing page and below the board.
 * `useEndPage` picks the script's page for this very game and limits the wait for it. `waysOn`
 * turns that page and the outcome into an ordered list, whose first entry gets the prominent
 * button. `WaysOn` shows the whole list, `LadderChoices` at most two, and both draw them with
 * `WayButton`.
 */
import { useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { Images } from '@/assets/images';
import { otherSeat } from '../../../rules/replay';
import { dataCache } from '../dataCache';
import type { Board } from '../Board';
import { goToLadder, playAgain, playNext } from '../ladder/endPage';
import { playersOf, type Face } from '../players';
import type { BoardText } from '../texts';

export type EndPage = NonNullable<typeof dataCache.now.soloChallengeEOGModel>;

/** In milliseconds. Without a word of the script there is still the way to the ladder. */
const kPatience = 2000;
/** How long a button shows that it was pressed. */
const kBusy = 2000;
/** What the script says of the game on the board, and whether to wait for it. */
export function useEndPage({ game }: Board): readonly [EndPage | undefined, boolean] {
  // The snapshot is the model alone, so other changes in the cache don't render this again.
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.soloChallengeEOGModel);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), kPatience);
    return () => clearTimeout(timer);
  }, []);
  // The cache can still hold the page of another game. One with a different id counts as not told
  // yet.
  const page = told?.gameId === game.id ? told : undefined;
  // A page that comes after the patience has run out is still used; the second value only says
  // whether to hold back the buttons.
  return [page, !page && !isLate];
}

interface WaysOnProps {
  readonly bot: Face;
  readonly hasWon: boolean;
  readonly page: EndPage | undefined;
  readonly text: BoardText;
}

interface Way {
  /**
   * Also serves as the React key in `WaysOn`, so the ways offered together need different names.
   */
  readonly name: string;
  readonly tickets?: number | undefined;
  readonly isForFilm?: boolean | undefined;
  readonly go: () => void;
}

/** The best one first: the next bot, the same again after a defeat, or the ladder. */
function waysOn({ bot, hasWon, page, text }: WaysOnProps): readonly Way[] {
  const { again, next } = page ?? {};
  const ladder: Way = { name: text('toLadder'), go: goToLadder };
  const replay: Way | undefined = again && {
    name: hasWon ? text('botAgain', bot.name) : text('tryAgain'),
    tickets: again.tickets,
    // Passes on the same number of tickets that the button shows.
    go: () => void playAgain(again.tickets),
  };
  const onwards: Way | undefined = next && {
    name: text('playBot', next.name),
    tickets: next.tickets,
    isForFilm: next.isForFilm,
    go: () => void playNext(next.tickets),
  };
  // After a win with nobody next, the ladder comes before a replay. Otherwise it is last, and
  // without a page it is all that remains. It is in both lists, so callers can rely on a first
  // entry.
  const ways = hasWon && !onwards ? [ladder, replay] : [onwards, replay, ladder];
  return ways.filter(way => way !== undefined);
}

/** The same below the board, when its game is looked at again. */
export function LadderChoices({ board, text }: { readonly board: Board; readonly text: BoardText }) {
  const [page] = useEndPage(board);
  const hasWon = board.position.result!.winner === board.seat;
  // When a next bot and a replay are both there, the ladder is third and drops out here.
  const [first, second] = waysOn({ bot: playersOf(board)[otherSeat(board.seat)], hasWon, page, text });
  return (
    <div className="choices ladder-choices">
      {second && <WayButton className="piece pale" way={second} text={text} />}
      <WayButton className="piece" way={first!} text={text} />
    </div>
  );
}

export function WaysOn(props: WaysOnProps) {
  const [first, ...others] = waysOn(props);
  const { text } = props;
  return (
    <>
      <WayButton className="piece white" way={first!} text={text} />
      {others.length > 0 && (
        <div className="others">
          {others.map(way => (
            <WayButton key={way.name} className="bare" way={way} text={text} />
          ))}
        </div>
      )}
    </>
  );
}

function WayButton({ className, text, way }: { className: string; text: BoardText; way: Way }): ReactNode {
  const { go, isForFilm, name, tickets } = way;
  // A film goes before tickets. With neither, or 0 tickets, the price is empty, and `trim` takes
  // the space it leaves off the label.
  const price = isForFilm ? text('forFilm') : tickets ? text('forTickets', tickets) : '';
  const [isBusy, setIsBusy] = useState(false);
  useEffect(() => {
    // While not busy this is `false`, which the cleanup turns into `undefined` for `clearTimeout`.
    const timer = isBusy && setTimeout(() => setIsBusy(false), kBusy);
    return () => clearTimeout(timer || undefined);
  }, [isBusy]);
  const press = () => {
    setIsBusy(true);
    go();
  };
  return (
    <button className={className} aria-busy={isBusy} onClick={press} aria-label={`${name} ${price}`.trim()}>
      {isForFilm && <i className="film" style={{ maskImage: `url(${Images.icon_watch_to_earn.uri})` }} />}
      {name}
      {!!tickets && <img src={Images.sc_ticket_small.uri} alt="" />}
      {!!tickets && tickets}
    </button>
  );
}
