import { useEffect, useState } from 'react';
import type { Team } from '../PartyMatch';
import { BackButton, TeamAvatar, usePageFrame, type PageProps } from './pageParts';

const kSecond = 1000;

/** In whole seconds. */
function useTimeLeft(end: string | undefined): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), kSecond / 4);
    return () => clearInterval(timer);
  }, []);
  return Math.max(0, Math.ceil((Date.parse(end ?? '') - now) / kSecond)) || 0;
}

/** Players come until both teams are full. */
export function Lobby({ partyMatch, partyText, text, leave }: PageProps) {
  const { ref, style } = usePageFrame();
  const { match } = partyMatch.now;
  const seconds = useTimeLeft(match?.lobby_end_time);
  const { teams, isDuel } = partyMatch;
  const size = match?.full_team_size ?? 0;
  const isFull = size > 0 && teams.length > 1 && teams.every(({ members }) => members.length >= size);
  return (
    <main className="gameboard party lobby" ref={ref} style={style}>
      <nav>
        <BackButton text={text} leave={leave} />
      </nav>
      <header>
        <h1>{partyText(isDuel ? 'duel' : 'lobby')}</h1>
        <p role="status">{partyText(isFull ? 'complete' : 'searching')}</p>
      </header>
      <div className="countdown" role="timer">
        {String(seconds)
          .split('')
          .map((digit, place, { length }) => (
            <span className="tile" key={length - place}>
              {digit}
            </span>
          ))}
      </div>
      <div className="sides">
        <Side team={teams[0]} size={size} name={partyText(isDuel ? 'you' : 'yourTeam')} free={partyText('free')} />
        <Side
          team={teams[1]}
          size={size}
          name={partyText(isDuel ? 'rival' : 'rivals')}
          free={partyText('free')}
          isRival
        />
      </div>
      {match && <p className="aim-text">{partyText(isDuel ? 'duelGoal' : 'goal', match.goal.value)}</p>}
    </main>
  );
}

type SideProps = { team: Team | undefined; size: number; name: string; free: string; isRival?: boolean };

const Side = ({ team, size, name, free, isRival = false }: SideProps) => (
  <section className={isRival ? 'side rival' : 'side'} aria-label={name}>
    <h2>{name}</h2>
    {Array.from({ length: size }, (_, place) => {
      const player = team?.members[place];
      return player ? (
        <div className="place" key={player.id}>
          <TeamAvatar player={player} />
          <span className="name">{player.name}</span>
        </div>
      ) : (
        <div className="place free" key={`free ${place}`}>
          <span className="avatar" />
          <span className="name">{free}</span>
        </div>
      );
    })}
  </section>
);
