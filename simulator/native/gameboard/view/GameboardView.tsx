/*
 * Lays out the whole game screen from the board's current state. A hook supplies the board, its
 * measures, the element refs, the selection and the open sheet, and two subscriptions redraw the
 * view when cached data or the taking of touches changes. From these it works out a few flags,
 * such as tablet, rivals and over, which decide what stands in the middle, in the footer and on
 * top. Buttons and tools open sheets through one shared setter, so at most one sheet is open.
 */
import { type ReactNode, useSyncExternalStore } from 'react';
import { languageNamed } from '../../../rules/letters';
import { art } from '../art';
import { dataCache } from '../dataCache';
import type { Board } from '../Board';
import type { Gameboard } from '../Gameboard';
import '../gameboard.css';
import { type BoardText, textIn } from '../texts';
import { actsFor, PlayButton } from './Buttons';
import { partyTextIn } from '../../parties/texts';
import { RivalsEnd } from '../../rivals/view/RivalsEnd';
import { isOfRivals } from '../gameTypeOf';
import { isOnLadder } from '../ladder/ladderGame';
import { GoalsButton } from './GoalsButton';
import { LadderEnd } from './LadderEnd';
import { LastWord, PassingNotice } from './LastWord';
import { PointsFlight } from './PointsFlight';
import { Moment } from './Moment';
import { Rack } from './Rack';
import { Result } from './Result';
import { Seats } from './Seats';
import { Sheets } from './Sheets';
import { SpokenBoard } from './SpokenBoard';
import { Table } from './Table';
import { useOwnTileLook } from './tileLook';
import { TipBubble } from './TipBubble';
import { Tools } from './Tools';
import { useBoardView } from './useBoardView';
import { WhatIsLeft } from './WhatIsLeft';
import { WordMeter } from './WordMeter';

export type GameboardViewProps = {
  /**
   * Used in two ways: turned into one of the known languages for the texts, and handed on
   * unchanged for wording the time left.
   */
  readonly gameboard: Gameboard;
  /** The device's, as a tag. */
  readonly language: string;
  readonly onLeave: () => void;
  readonly onRematch: () => void;
};

export function GameboardView({ gameboard, language, onLeave, onRematch }: GameboardViewProps) {
  // This and the hooks below must stay above the early return, since React needs them in the same
  // order on each render.
  const view = useBoardView(gameboard);
  const { board, measures, root, rackRef, lensRef, sheet, setSheet } = view;
  // Names, pictures and presence come from there.
  useSyncExternalStore(dataCache.subscribe, () => dataCache.now.attachedGame);
  // While this is false the whole main element is inert: neither presses nor the keyboard reach
  // anything in it, sheets included.
  const takesTouches = useSyncExternalStore(gameboard.subscribe, () => gameboard.takesTouches);

  const tileLook = useOwnTileLook();
  // Until there is a board with measures, an empty frame stands in. It carries the same root ref,
  // so the hook has its element from the first render.
  if (!board || !measures) return <main className="gameboard" ref={root} />;
  const uiLanguage = languageNamed(language);
  const text = textIn(uiLanguage);
  const isRivals = isOfRivals(board.game);
  // A tablet has the tools whatever the measures say. On a phone they need room and a game that is
  // not of rivals, and otherwise the More button gets the unread badge.
  const { isTablet, hasLastWord } = measures;
  // Against the clock there is one thing to look at.
  const hasTools = isTablet || (measures.hasTools && !isRivals);
  // One bundle for both the acts and the play button, so that they agree on the board, the tools
  // and the sheet setter.
  const buttons = { board, gameboard, text, language, hasTools, open: setSheet };
  // A result alone is not enough: the end shows only once the board rests. From then on the meter,
  // the phone's tools and the tips are gone, and the footer has the result.
  const isOver = !!board.position.result && board.phase === 'resting';
  // The tips and the rivals' end are keyed by game, so another game starts them with fresh state.
  // The held element must keep its span as first child, because a drag writes the lifted letter
  // into it.
  return (
    <main className={`gameboard ${isTablet ? 'tablet' : 'phone'}`} ref={root} style={view.style} inert={!takesTouches}>
      <Seats
        board={board}
        text={text}
        back={
          <button className="back" onClick={onLeave} aria-label={text('back')}>
            <img src={art('icon_back')} alt="" />
          </button>
        }
      >
        <WhatIsLeft {...{ board, text }} />
      </Seats>
      {!isTablet && <GoalsButton text={text} />}
      {hasLastWord && <LastWord board={board} text={text} />}
      <div className="middle">
        {isTablet && (
          <Tools text={text} board={board} open={setSheet}>
            <GoalsButton text={text} />
          </Tools>
        )}
        <Table
          board={board}
          measures={measures}
          uiLanguage={uiLanguage}
          lens={lensRef}
          isChoosing={view.selectedSlot !== undefined}
          selected={view.selectedSquare}
        />
        {isTablet && <div className="acts">{actsFor(buttons).turn}</div>}
        {!hasLastWord && <PassingNotice board={board} text={text} />}
      </div>
      <SpokenBoard {...{ board, text }} />
      <footer className="dock" data-part="footer">
        {!isOver && <WordMeter board={board} text={text} />}
        {hasTools && !isTablet && !isOver && <Tools text={text} board={board} open={setSheet} />}
        <RackAndButtons buttons={buttons} isTablet={isTablet}>
          <Rack {...{ board, text }} rack={rackRef} selected={view.selectedSlot} />
        </RackAndButtons>
        {isOver && isRivals && (
          <RivalsEnd key={board.game.id} {...{ board, text }} partyText={partyTextIn(uiLanguage)} />
        )}
        {isOver && !isRivals && (
          <Result board={board} text={text} onRematch={onRematch} isLow={isTablet || !hasLastWord} />
        )}
      </footer>
      {!isOver && <TipBubble {...{ text, measures }} key={board.game.id} />}
      <PointsFlight board={board} />
      <div className="held" data-part="held" hidden>
        <span className={`tile ${tileLook.className}`} style={tileLook.style} />
      </div>
      {isOver && board.hasJustEnded && <End {...{ board, gameboard, text, onRematch }} />}
      {sheet && <Sheets {...{ sheet, board, gameboard, text, hasTools }} open={setSheet} />}
    </main>
  );
}

interface RackAndButtonsProps {
  /**
   * Taken from the function's own parameter, as the props type is not exported.
   */
  readonly buttons: Parameters<typeof actsFor>[0];
  readonly isTablet: boolean;
  readonly children: ReactNode;
}

/** On a tablet the buttons stand around the rack, on a phone below it. */
function RackAndButtons({ buttons, children, isTablet }: RackAndButtonsProps) {
  // On a tablet the turn group is left unused here, because the view has already put it beside the
  // table.
  const { tiles, turn } = actsFor(buttons);
  // A fragment, so that the rack and the buttons are direct children of the footer.
  return (
    <>
      {isTablet && tiles}
      {children}
      {isTablet ? (
        <PlayButton {...buttons} />
      ) : (
        <div className="acts">
          {turn}
          {tiles}
          <PlayButton {...buttons} />
        </div>
      )}
    </>
  );
}

/**
 * Drawn only for a game that has just ended. One opened after its end shows its result in the
 * footer alone.
 */
interface EndProps extends Pick<GameboardViewProps, 'gameboard' | 'onRematch'> {
  readonly board: Board;
  readonly text: BoardText;
}

/** What covers the board when its game ends before the player's eyes. */
function End({ board, gameboard, text, onRematch }: EndProps) {
  // Asked first, so a ladder game gets its own ending whatever the next check would say.
  if (isOnLadder(board.game)) return <LadderEnd board={board} text={text} />;
  // Nothing covers the board here, since the footer already shows the rivals' end.
  if (isOfRivals(board.game)) return null;
  return <Moment board={board} text={text} onRematch={onRematch} onSeeBoard={gameboard.seeBoard} />;
}
