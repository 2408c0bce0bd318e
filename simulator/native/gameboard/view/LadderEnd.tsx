/*
 * Shows the closing page of a ladder game as a dialog over the board. The result, scores and stars
 * come from the board at once, while the streak, the next bot and the star box wait for the
 * script's page. Mounting asks for that page; when it is known, a timer lets the stars finish
 * before the streak is explained. The buttons in the footer appear when the page has come or the
 * wait for it is over.
 */
import { type CSSProperties, useEffect, useEffectEvent } from 'react';
import { Images } from '@/assets/images';
import { getTierBoxImage } from '@/features/rewards/boxes/tierBoxes';
import { otherSeat } from '../../../rules/replay';
import { art } from '../art';
import type { Board } from '../Board';
import { askForResult, explainStreak, starsOf, type Stars } from '../ladder/endPage';
import { playersOf, type Face } from '../players';
import type { BoardText } from '../texts';
import { useEndPage, WaysOn, type EndPage } from './LadderWays';
import { headlineOf, remarkOf } from './Result';
import { Avatar } from './Seats';
import { useFocusHere } from './useFocusHere';

/** By then the stars are there. */
const kStarsEnd = 1200;

/** The end of a ladder's game: its stars, and the way on. */
export function LadderEnd({ board, text }: { readonly board: Board; readonly text: BoardText }) {
  const { position, seat } = board;
  // The page needs a finished game, as `result` is read without a check. A tie has no winner and
  // so is treated here like a defeat.
  const hasWon = position.result!.winner === seat;
  const faces = playersOf(board);
  const bot = faces[otherSeat(seat)];
  const stars = starsOf(board);
  const [page, isAwaited] = useEndPage(board);
  const { id } = board.game;
  // As an effect event it sees the latest board without being a dependency. The request goes out
  // once for each game id, not at each change of the board.
  const ask = useEffectEvent(() => askForResult(board));
  useEffect(() => ask(), [id]);
  const explain = useEffectEvent(() => void explainStreak(board));
  const isKnown = Boolean(page);
  // The dependency is whether a page is known, not the page itself, so an update of the same
  // game's page doesn't start the 1200 ms again. Leaving or changing the game clears the timer,
  // and nothing is explained over another view.
  useEffect(() => {
    if (!isKnown) return undefined;
    const timer = setTimeout(() => explain(), kStarsEnd);
    return () => clearTimeout(timer);
  }, [id, isKnown]);
  // A win names the beaten bot; a defeat, tie or declined game takes the same headline as the
  // ordinary result, with its remark below.
  const title = hasWon ? text('beat', bot.name) : headlineOf(board, text);
  return (
    <section
      className={hasWon ? 'moment ladder-end won' : 'moment ladder-end'}
      role="dialog"
      aria-modal
      aria-label={title}
      tabIndex={-1}
      ref={useFocusHere()}
    >
      <i className="rays" />
      {hasWon && <img className="confetti" src={art('image_confetti')} alt="" />}
      <div className="stage">
        <header>
          <h1>{title}</h1>
          {!hasWon && <p>{remarkOf(board, text)}</p>}
        </header>
        {hasWon ? <StarArc {...{ stars, text }} /> : <Smile face={bot} />}
        <div className="both">
          {[seat, otherSeat(seat)].map(each => (
            <div key={each} className={position.result!.winner === each ? 'seat now' : 'seat'}>
              <Avatar face={faces[each]} />
              <span className="who">
                <span className="name">{faces[each].name}</span>
                <b>{position.scores[each]}</b>
              </span>
              {each === seat && hasWon && page && page.streak > 0 && <Wins count={page.streak} />}
            </div>
          ))}
        </div>
        {page?.next && <NextBot next={page.next} text={text} />}
        {hasWon && !page?.next && page?.starBox && <StarBox {...page.starBox} text={text} />}
        <footer>{!isAwaited && <WaysOn {...{ bot, hasWon, page, text }} />}</footer>
      </div>
    </section>
  );
}

/**
 * Places in the arc count from 0, so this is the second star, the middle one of three.
 */
const kLarge = 1;

/**
 * Draws `most` holes and lights the first `count` of them: with 2 of 3, places 0 and 1 are lit.
 * `--place` hands each star's index to the stylesheet.
 */
function StarArc({ stars: { count, missing, most }, text }: { readonly stars: Stars; readonly text: BoardText }) {
  // Only used when stars are missing and at least one is earned, so a count of 1 leads to the
  // second star and 2 to the third.
  const next = count === 1 ? 'secondStar' : 'thirdStar';
  return (
    <div className="earned">
      <div className="arc" role="img" aria-label={text('starsEarned', count)}>
        {Array.from({ length: most }, (_, place) => (
          <span key={place} className={place === kLarge ? 'large' : ''} style={{ '--place': place } as CSSProperties}>
            <img src={art('star_hole')} alt="" />
            {place < count && <img className="lit" src={art('star_on')} alt="" />}
          </span>
        ))}
      </div>
      {most > 0 && <p>{missing && count > 0 ? text(next, missing) : text('allStars')}</p>}
    </div>
  );
}

const Smile = ({ face }: { readonly face: Face }) => (
  <div className="smile">
    <Avatar face={face} />
  </div>
);

const Wins = ({ count }: { readonly count: number }) => (
  <span className="streak wins">
    <img src={Images.icon_streaks_18x24_3.uri} alt="" />
    {count}
  </span>
);

/**
 * The order is the meaning: from very easy to very hard, read by position in `NextBot`.
 */
const bars = [
  Images.icon_sc_difficulty_very_easy,
  Images.icon_sc_difficulty_easy,
  Images.icon_sc_difficulty_medium,
  Images.icon_sc_difficulty_hard,
  Images.icon_sc_difficulty_very_hard,
];

/**
 * Introduces the bot that follows and how far its tier is done. Having beaten 3 of 4 gives a share
 * of 0.75 and a label with both numbers.
 */
function NextBot({ next, text }: { readonly next: NonNullable<EndPage['next']>; readonly text: BoardText }) {
  const { beaten, box, difficulty = 0, difficultyText, name, ofTier, pictureUrl } = next;
  // Difficulty counts from 1, so 3 picks `bars[2]`, the medium one. The default 0 reads index -1,
  // which is undefined, and then only the text shows; the same goes for a number above 5.
  const bar = bars[difficulty - 1];
  return (
    <section className="next-bot">
      <div className="row">
        <Avatar face={{ id: 0, name, picture: pictureUrl || undefined }} />
        <span>
          <small>{text('nextOnLadder')}</small>
          <b>{name}</b>
          <span className="difficulty">
            {bar && <img src={bar.uri} alt="" />}
            {difficultyText}
          </span>
        </span>
      </div>
      <WayToBox share={beaten / ofTier} box={box} label={text('beatenOf', beaten, ofTier)} />
    </section>
  );
}

interface WayToBoxProps {
  /**
   * A fraction, where 1 is the whole way. The callers work it out by division and it goes to the
   * stylesheet as it is, without being clamped.
   */
  readonly share: number;
  /**
   * Without a box the bar and its label still show.
   */
  readonly box: string | undefined;
  readonly label: string;
}

const WayToBox = ({ box, label, share }: WayToBoxProps) => (
  <div className="tier" style={{ '--share': share } as CSSProperties}>
    <i />
    <span>{label}</span>
    {box && <img src={getTierBoxImage(box, false).uri} alt="" />}
  </div>
);

/** Where no other bot is next, stars lead on to a box. */
const StarBox = ({ box, starGoal, stars, text }: NonNullable<EndPage['starBox']> & { readonly text: BoardText }) => (
  <section className="next-bot">
    <WayToBox share={stars / starGoal} box={box} label={text('starsOf', stars, starGoal)} />
  </section>
);
