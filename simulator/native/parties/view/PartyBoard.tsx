import type { ReactNode } from 'react';
import { Act, GoButton } from '../../gameboard/view/Buttons';
import { PointsFlight } from '../../gameboard/view/PointsFlight';
import { Rack } from '../../gameboard/view/Rack';
import { Sheets } from '../../gameboard/view/Sheets';
import { SpokenBoard } from '../../gameboard/view/SpokenBoard';
import { Table } from '../../gameboard/view/Table';
import { useBoardView } from '../../gameboard/view/useBoardView';
import { TipBubble } from '../../gameboard/view/TipBubble';
import type { PartyMatch, Team } from '../PartyMatch';
import type { PartyText } from '../texts';
import { BackButton, showCard, TeamAvatar, type PageProps } from './pageParts';

/** The player's own board, with both teams around it. */
export function PartyBoard({ partyMatch, partyText, text, uiLanguage, leave }: PageProps) {
  const { gameboard } = partyMatch;
  const view = useBoardView(gameboard);
  const { board, measures, root, rackRef, lensRef, sheet, setSheet } = view;
  if (!board || !measures) return <main className="gameboard party" ref={root} />;
  const { isTablet, hasLastWord, hasTools } = measures;
  const hasLaid = board.draft.laid.length > 0;
  const swap = (
    <Act icon="icon_swap" name={text('swap')} isOff={board.phase !== 'resting'} onPress={() => setSheet('swap')} />
  );
  const tiles = hasLaid ? (
    <Act icon="icon_recall" name={text('recall')} onPress={gameboard.recall} />
  ) : (
    <Act icon="icon_shuffle" name={text('shuffle')} onPress={gameboard.shuffle} />
  );
  return (
    <main className={`gameboard party ${isTablet ? 'tablet' : 'phone'}`} ref={root} style={view.style}>
      <Scores partyMatch={partyMatch} partyText={partyText} back={<BackButton text={text} leave={leave} />} />
      {hasLastWord && <News partyMatch={partyMatch} partyText={partyText} />}
      <div className="middle">
        {isTablet && (
          <div className="flank">
            <Squad {...{ partyMatch, partyText }} side={0} />
            {swap}
          </div>
        )}
        <Table
          {...{ board, measures, uiLanguage }}
          lens={lensRef}
          selected={view.selectedSquare}
          isChoosing={view.selectedSlot !== undefined}
        />
        {isTablet && <Squad {...{ partyMatch, partyText }} side={1} />}
      </div>
      {!isTablet && hasTools && (
        <div className="squads">
          <Squad {...{ partyMatch, partyText }} side={0} />
          <Squad {...{ partyMatch, partyText }} side={1} />
        </div>
      )}
      <SpokenBoard {...{ board, text }} />
      <footer className="dock" data-part="footer">
        {isTablet && tiles}
        <Rack {...{ board, text }} rack={rackRef} selected={view.selectedSlot} />
        {isTablet ? (
          <GoButton {...{ board, text }} onPlay={gameboard.play} />
        ) : (
          <div className="acts">
            {swap}
            {tiles}
            <GoButton {...{ board, text }} onPlay={gameboard.play} />
          </div>
        )}
      </footer>
      <TipBubble {...{ text, measures }} />
      <PointsFlight board={board} />
      <div className="held" data-part="held" hidden>
        <span className="tile" />
      </div>
      {sheet && <Sheets {...{ sheet, board, gameboard, text, hasTools }} open={setSheet} />}
    </main>
  );
}

type PartProps = { readonly partyMatch: PartyMatch; readonly partyText: PartyText };

/** How far both teams have come on the way to the goal. */
function Scores({ partyMatch, partyText, back }: PartProps & { back: ReactNode }) {
  const { teams, isDuel, now } = partyMatch;
  const goal = now.match?.goal.value ?? 1;
  const scoreOf = (team: Team | undefined) => (team && now.scores?.[team.id]) ?? 0;
  const rival = teams[1]?.members[0]?.name ?? partyText('rivals');
  const seatOf = (team: Team | undefined, name: string, isRival: boolean) => (
    <div className={isRival ? 'seat right' : 'seat now'} data-seat={isRival ? 'theirs' : 'own'}>
      <span className="who">
        <span className="name">{name}</span>
        <b>{scoreOf(team)}</b>
      </span>
      <i className="way">
        <i style={{ width: `${Math.min(1, scoreOf(team) / goal) * 100}%` }} />
      </i>
    </div>
  );
  return (
    <header className="seats">
      {back}
      {seatOf(teams[0], partyText(isDuel ? 'you' : 'yourTeam'), false)}
      <span className="goal" data-about="goal" role="img" aria-label={partyText(isDuel ? 'duelGoal' : 'goal', goal)}>
        {goal}
      </span>
      {seatOf(teams[1], isDuel ? rival : partyText('rivals'), true)}
    </header>
  );
}

/** Who has scored last. */
function News({ partyMatch, partyText }: PartProps) {
  const { now, teams } = partyMatch;
  const { points } = now;
  const player = teams.flatMap(({ members }) => members).find(({ id }) => id === points?.user_id);
  if (!points || !player) {
    // Back in a match, the player finds the own words again, but not who scored last.
    const hasBegun = !!partyMatch.gameboard.now?.game.moves?.length;
    const hint = hasBegun
      ? partyText(partyMatch.isDuel ? 'duelGoal' : 'goal', now.match?.goal.value ?? 0)
      : partyText('firstWord');
    return <p className="last-word">{hint}</p>;
  }
  return (
    <p className="last-word" key={JSON.stringify(points)} role="status">
      {player.id === partyMatch.userId ? partyText('youScored') : partyText('scored', player.name)}
      <span className="points">{points.points}</span>
    </p>
  );
}

/** Everybody in a team; each leads to its cards. */
function Squad({ partyMatch, partyText, side }: PartProps & { side: 0 | 1 }) {
  const { now, teams } = partyMatch;
  return (
    <div className={side === 0 ? 'squad' : 'squad rival'}>
      {teams[side]?.members.map(player => (
        <button key={player.id} onClick={() => showCard(player)} aria-label={partyText('cards', player.name)}>
          <TeamAvatar player={player} />
          {now.points?.user_id === player.id && (
            <b className="gain" key={JSON.stringify(now.points)}>
              {now.points.points}
            </b>
          )}
        </button>
      ))}
    </div>
  );
}
