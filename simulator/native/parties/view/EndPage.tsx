import { useSyncExternalStore } from 'react';
import { Images } from '@/assets/images';
import { art } from '../../gameboard/art';
import { dataCache } from '../../gameboard/dataCache';
import { askQuickPlay } from '../../gameboard/script';
import type { PlayerStats, Team, TeamStats } from '../PartyMatch';
import type { PartyText } from '../texts';
import { BackButton, showCard, TeamAvatar, usePageFrame, type PageProps } from './pageParts';

const kNothing: PlayerStats = { points: 0, words: 0, top_score: 0 };

/** Who has won, and what everybody has done for it. */
export function EndPage({ partyMatch, partyText, text, leave }: PageProps) {
  const { ref, style } = usePageFrame();
  const { teams, isDuel, now, isAwaitingRematch, rematch } = partyMatch;
  const scoreOf = (team: Team | undefined) => (team && now.scores?.[team.id]) ?? 0;
  const hasWon = scoreOf(teams[0]) >= scoreOf(teams[1]);
  const rival = teams[1]?.members[0]?.name ?? '';
  const wins = isDuel ? partyText('youWin') : partyText('teamWins');
  const loses = isDuel ? partyText('theyWin', rival) : partyText('rivalsWin');
  return (
    <main className={hasWon ? 'gameboard party end won' : 'gameboard party end'} ref={ref} style={style}>
      <i className="rays" />
      {hasWon && <img className="confetti" src={art('image_confetti')} alt="" />}
      <nav>
        <BackButton text={text} leave={leave} />
      </nav>
      <header>
        <h1>{hasWon ? wins : loses}</h1>
        {partyMatch.isQuickPlay ? (
          <Stars {...{ partyText, hasWon }} />
        ) : (
          <p>{partyText(hasWon ? 'cheer' : 'comfort')}</p>
        )}
      </header>
      <img className="otto" src={art(hasWon ? 'image_winner' : 'image_wink')} alt="" />
      <div className="sides">
        {teams.map((team, side) => (
          <Figures
            key={team.id}
            team={team}
            score={scoreOf(team)}
            stats={now.stats?.[team.id]}
            name={partyText(
              (isDuel ? (['you', 'rival'] as const) : (['yourTeam', 'rivals'] as const))[side] ?? 'rivals',
            )}
            partyText={partyText}
            isRival={side > 0}
          />
        ))}
      </div>
      <footer>
        {partyMatch.isQuickPlay ? (
          <QuickPlayWays {...{ partyMatch, partyText }} />
        ) : (
          <>
            <button className="piece white" onClick={rematch} disabled={isAwaitingRematch}>
              {partyText('rematch')}
            </button>
            <button className="bare" onClick={leave}>
              {partyText('home')}
            </button>
          </>
        )}
      </footer>
    </main>
  );
}

/** What the duel has brought for the week. */
function Stars({ partyText, hasWon }: { partyText: PartyText; hasWon: boolean }) {
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.quickPlayEventsModel);
  const { duelsLoseStars = 0, duelsWinStars = 0 } = told?.duelsModel ?? {};
  const stars = hasWon ? duelsWinStars : duelsLoseStars;
  const rank = told?.leaderboardModel.cells.find(({ isCurrentUser }) => isCurrentUser)?.rank;
  return (
    <>
      <p className="stars" role="img" aria-label={partyText(stars === 1 ? 'oneMoreStar' : 'moreStars', stars)}>
        {Array.from({ length: stars }, (_, index) => (
          <img key={index} src={Images.qpe_icon_star_small.uri} alt="" style={{ animationDelay: `${index * 90}ms` }} />
        ))}
      </p>
      {rank !== undefined && <p key={rank}>{partyText('weekRank', rank)}</p>}
    </>
  );
}

/** Another duel costs tickets. */
function QuickPlayWays({ partyMatch, partyText }: Pick<PageProps, 'partyMatch' | 'partyText'>) {
  const told = useSyncExternalStore(dataCache.subscribe, () => dataCache.now.quickPlayEventsModel);
  const playAgain = () => void partyMatch.playAgain(() => askQuickPlay('startNewGame'));
  const { duelsEnergyPrice: price = 0, enabled = false } = told?.duelsModel ?? {};
  return (
    <>
      {enabled && (
        <button className="piece white" onClick={playAgain} disabled={partyMatch.isAwaitingRematch}>
          {partyText('playAgain')}
          {price > 0 && <img className="ticket" src={Images.qpe_icon_ticket_small.uri} alt="" />}
          {price > 0 && price}
        </button>
      )}
      <button className="bare" onClick={() => void askQuickPlay('goToLobby')}>
        {partyText('gamesLobby')}
      </button>
    </>
  );
}

type FiguresProps = {
  readonly team: Team;
  readonly score: number;
  readonly stats: TeamStats | undefined;
  readonly name: string;
  readonly partyText: PartyText;
  readonly isRival: boolean;
};

function Figures({ team, score, stats, name, partyText, isRival }: FiguresProps) {
  const statsOf = (id: number) => stats?.members[id] ?? kNothing;
  const members = team.members.toSorted((a, b) => statsOf(b.id).points - statsOf(a.id).points);
  return (
    <section className={isRival ? 'side rival' : 'side'} aria-label={name}>
      <h2>{name}</h2>
      <b className="total">{score}</b>
      <dl>
        <dt>{partyText('words')}</dt>
        <dd>{stats?.words ?? 0}</dd>
        <dt>{partyText('best')}</dt>
        <dd>{stats?.top_score ?? 0}</dd>
      </dl>
      {members.map(player => (
        <button
          className="place"
          key={player.id}
          onClick={() => showCard(player)}
          aria-label={partyText('cards', player.name)}
        >
          <TeamAvatar player={player} />
          <span className="name">{player.name}</span>
          <b>{statsOf(player.id).points}</b>
        </button>
      ))}
    </section>
  );
}
