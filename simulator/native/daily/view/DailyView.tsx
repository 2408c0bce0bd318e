/*
 * Draws the daily board and follows it through its stages: laying the word, the way on to another
 * board, and the farewell. The board itself comes from the gameboard through useBoardView, the
 * day's goal and gain from dailyBoards, and the number of boards left from dataCache; a change in
 * any of these stores draws the parts anew. The parts only read this state. Changes go back
 * through the gameboard's methods, openNext and onLeave.
 */
import { useEffect, useState, useSyncExternalStore, type CSSProperties, type ReactNode } from 'react';
import { Images } from '@/assets/images';
import { languageNamed } from '../../../rules/letters';
import { isOwnTurn, type Board } from '../../gameboard/Board';
import type { Gameboard } from '../../gameboard/Gameboard';
import { art } from '../../gameboard/art';
import { dataCache } from '../../gameboard/dataCache';
import type { Measures } from '../../gameboard/measures';
import { type BoardText, textIn } from '../../gameboard/texts';
import { Act, GoButton } from '../../gameboard/view/Buttons';
import { PointsFlight } from '../../gameboard/view/PointsFlight';
import { PowerUpTool } from '../../gameboard/view/PowerUpTool';
import { Rack } from '../../gameboard/view/Rack';
import { Sheets } from '../../gameboard/view/Sheets';
import { SpokenBoard } from '../../gameboard/view/SpokenBoard';
import { Table } from '../../gameboard/view/Table';
import { Word } from '../../gameboard/view/Tile';
import { TipBubble } from '../../gameboard/view/TipBubble';
import { useBoardView } from '../../gameboard/view/useBoardView';
import { useFocusHere } from '../../gameboard/view/useFocusHere';
import type { Day } from '../DailyBoards';
import { dailyTextIn, type DailyText } from '../dailyTexts';
import { needsFilm, openNext } from '../nextBoard';
import { dailyBoards } from '../theDailyBoards';
import './daily.css';

type DailyViewProps = {
  readonly gameboard: Gameboard;
  /** The device's, as a tag. */
  readonly language: string;
  readonly onLeave: () => void;
};

/** A small board for one word, with the day's goal above it. */
export default function DailyView({ gameboard, language, onLeave }: DailyViewProps) {
  // Called once here; its result is handed down to the dock, so that rack, table and sheets share
  // one selection.
  const view = useBoardView(gameboard);
  const { board, measures, root, lensRef, sheet, setSheet } = view;
  // React compares snapshots by identity. This works because DailyBoards replaces day with a new
  // object at each change and then calls its listeners.
  const day = useSyncExternalStore(dailyBoards.subscribe, () => dailyBoards.day);
  const takesTouches = useSyncExternalStore(gameboard.subscribe, () => gameboard.takesTouches);
  // This return must stay below the hooks above, which have to run in the same order at each
  // drawing. The empty main already carries the root ref, and it is also what remains once
  // dailyBoards.clear has taken the day away.
  if (!board || !measures || !day) return <main className="gameboard daily" ref={root} />;
  // The device's tag becomes one of the languages that the text tables are keyed by.
  const uiLanguage = languageNamed(language);
  const text = textIn(uiLanguage);
  const dailyText = dailyTextIn(uiLanguage);
  const { isTablet, hasLastWord, hasTools } = measures;
  // Built once and put in one of two places: beside the table on tablets, in the dock on phones.
  const tools = (
    <div className="tools" data-part="tools">
      <PowerUpTool name="heatMap" {...{ text, board }} open={setSheet} />
      <PowerUpTool name="finder" {...{ text, board }} open={setSheet} />
    </div>
  );
  // Both conditions are needed: the gain is there as soon as addMove has run, while the board may
  // still be in its playing phase. Until that ends the dock stays.
  const isPlayed = day.gain !== undefined && board.phase !== 'playing';
  // Once the word is played, the way on takes the dock's place; with the farewell it goes too, and
  // Goodbye has the only way home besides the back button. The bubble's key is the game's id, so a
  // new board starts it with fresh state.
  return (
    <main
      className={`gameboard daily ${isTablet ? 'tablet' : 'phone'}`}
      ref={root}
      style={view.style}
      inert={!takesTouches}
    >
      <Goal {...{ day, dailyText }}>
        <button className="back" onClick={onLeave} aria-label={text('back')}>
          <img src={art('icon_back')} alt="" />
        </button>
      </Goal>
      {hasLastWord && <Hint {...{ board, day, dailyText }} youPlayed={text('youPlayed')} />}
      <div className="middle">
        {isTablet && tools}
        <Table
          {...{ board, measures, uiLanguage }}
          lens={lensRef}
          selected={view.selectedSquare}
          isChoosing={view.selectedSlot !== undefined}
        />
        {isTablet && <i className="tools" />}
      </div>
      <SpokenBoard {...{ board, text }} />
      <footer className="dock" data-part="footer">
        {isPlayed ? (
          !day.isGoodbye && <WayOn {...{ day, dailyText, onLeave }} />
        ) : (
          <Dock {...{ gameboard, board, view, measures, text }}>{tools}</Dock>
        )}
      </footer>
      {isOwnTurn(board) && <TipBubble {...{ text, measures }} key={board.game.id} />}
      <PointsFlight board={board} />
      <div className="held" data-part="held" hidden>
        <span className="tile" />
      </div>
      {sheet && <Sheets {...{ sheet, board, gameboard, text, hasTools }} open={setSheet} />}
      {day.isGoodbye && <Goodbye {...{ day, dailyText, onLeave }} />}
    </main>
  );
}

interface DockProps {
  readonly gameboard: Gameboard;
  readonly board: Board;
  /**
   * Taken from the hook's own return type, so the two cannot drift apart.
   */
  readonly view: ReturnType<typeof useBoardView>;
  readonly measures: Measures;
  readonly text: BoardText;
  /** The tools for finding words: on tablets they stand beside the board instead. */
  readonly children: ReactNode;
}

/** The player's tiles, and what can be done with them. */
function Dock({ gameboard, board, view, measures: { isTablet, hasTools }, text, children: tools }: DockProps) {
  // One place serves two buttons: with at least one tile laid it calls them back, with none it
  // shuffles the rack.
  const tiles =
    board.draft.laid.length > 0 ? (
      <Act icon="icon_recall" name={text('recall')} onPress={gameboard.recall} />
    ) : (
      <Act icon="icon_shuffle" name={text('shuffle')} onPress={gameboard.shuffle} />
    );
  const go = <GoButton {...{ board, text }} onPlay={gameboard.play} />;
  // Tablets have one row: recall or shuffle, rack, go. Phones have the rack with a group of
  // buttons after it; the tools come before the rack if hasTools is set, and otherwise join that
  // group. On tablets the children are not drawn here, since DailyView has already put them beside
  // the table.
  return (
    <>
      {hasTools && !isTablet && tools}
      {isTablet && tiles}
      <Rack {...{ board, text }} rack={view.rackRef} selected={view.selectedSlot} />
      {isTablet ? (
        go
      ) : (
        <div className="acts">
          {!hasTools && tools}
          {tiles}
          {go}
        </div>
      )}
    </>
  );
}

type PartProps = { readonly day: Day; readonly dailyText: DailyText };

/** How far the player is on the way to the day's box. */
function Goal({ day, dailyText, children }: PartProps & { readonly children: ReactNode }) {
  const { progress, goal } = day;
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.dailyChallengeUserModel);
  // Kept between 0 and 1 for the style: 45 of 120 gives 0.375, and 150 of 120 gives 1. A goal of 0
  // gives 0 instead of a division by zero. At 1 the picture changes to the open box.
  const share = goal > 0 ? Math.min(progress / goal, 1) : 0;
  return (
    <header className="seats">
      {children}
      <div className="seat now" data-seat="own" data-about="goal" style={{ '--share': share } as CSSProperties}>
        <img src={Images.icon_daily_word_play.uri} alt="" />
        <span className="who">
          <span className="name">{dailyText('name')}</span>
          <i className="way">
            <i />
          </i>
        </span>
        <span className="points-of-day">
          <b>{progress}</b> / {goal}
        </span>
        <img src={Images[share < 1 ? 'mystery_box_03' : 'mystery_box_03_open'].uri} alt="" />
      </div>
      {told?.is_w2e_enabled && (
        <span className="boards-left" role="img" aria-label={dailyText('boardsLeft', told.num_moves_remaining)}>
          {told.num_moves_remaining}
        </span>
      )}
    </header>
  );
}

function Hint({ board, day, dailyText, youPlayed }: PartProps & { readonly board: Board; readonly youPlayed: string }) {
  // addMove appends the player's word, so after it the last move is the player's own.
  const move = board.game.moves?.at(-1);
  // The gain has to be checked as well, because a board can arrive with moves already on it, and
  // the last of those is not the word just played.
  if (day.gain === undefined || !move) return <p className="last-word">{dailyText('hint')}</p>;
  return (
    <p className="last-word" role="status">
      {youPlayed}
      <Word
        word={move.words?.[0] ?? move.text ?? ''}
        language={board.position.language}
        kind="gold"
        points={move.points}
      />
    </p>
  );
}

/** Milliseconds. The box and the farewell that follows it come from the script. */
const kPatience = 10_000;

/** After the word: the next board, or the end of the day. */
function WayOn({ day, dailyText, onLeave }: PartProps & { readonly onLeave: () => void }) {
  // needsFilm reads the same cache without subscribing to it; this subscription is what redraws
  // the film icon when the model changes.
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.dailyChallengeUserModel);
  const { gain = 0, goal, progress } = day;
  // True only for the word that crosses the goal, as progress already includes the gain. With a
  // goal of 100, progress 110 and gain 30 the day stood at 80 before, so it is reached now; with
  // progress 130 and gain 20 it stood at 110 and had been reached earlier.
  const isReached = progress >= goal && progress - gain < goal;
  const [isLate, setLate] = useState(false);
  // Runs once, from the moment this part appears. The cleanup stops the timer when the farewell or
  // a new board replaces it sooner.
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), kPatience);
    return () => clearTimeout(timer);
  }, []);
  // Without a model yet the day does not count as over, so the next board is offered.
  const isOver = told?.limit_reached === true;
  const next = useFocusHere();
  // Three cases. With boards left and the goal not just reached, the button leads to the next
  // board. With the day over, it leads home at once. With the goal just reached there is no button
  // at first, as the box is expected; after kPatience the way home appears, so the player is not
  // stuck if nothing comes.
  return (
    <section className="way-on" ref={next} tabIndex={-1}>
      <p>
        <b>+{gain}</b>
        {isReached ? dailyText('goalReached') : isOver && dailyText('allPlayed')}
      </p>
      {!isOver && !isReached && (
        <button className="piece go" onClick={() => void openNext()}>
          {needsFilm() && <img src={Images.icon_watch_to_earn.uri} alt="" />}
          {dailyText('next')}
        </button>
      )}
      {(isOver || isReached) && (!isReached || isLate) && (
        <button className="piece go" onClick={onLeave}>
          {dailyText('home')}
        </button>
      )}
    </section>
  );
}

/** The goal is reached, and the box is open. */
function Goodbye({ day, dailyText, onLeave }: PartProps & { readonly onLeave: () => void }) {
  // The points shown are the day's total, this board's word included. A tabIndex of -1 lets the
  // section take focus from code while keeping it out of the tab order.
  return (
    <section
      className="moment won"
      role="dialog"
      aria-modal
      aria-label={dailyText('goodbye')}
      tabIndex={-1}
      ref={useFocusHere()}
    >
      <i className="rays" />
      <img className="confetti" src={art('image_confetti')} alt="" />
      <header>
        <h1>{dailyText('goodbye')}</h1>
        <p>{dailyText('goodbyeHint', day.progress)}</p>
      </header>
      <img className="otto" src={art('image_winner')} alt="" />
      <footer>
        <button className="piece white" onClick={onLeave}>
          {dailyText('home')}
        </button>
      </footer>
    </section>
  );
}
