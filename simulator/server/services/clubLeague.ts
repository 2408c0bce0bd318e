/*
 * Begins a club's new league week on request, and lets the panel move the club in the table, book
 * trophies and end the week early. The switches find their club through the first player in the
 * list each time they run, so they follow her into another club and do nothing while she has none.
 * Ranks count from zero throughout, in `places` as in the standings.
 */
import { signedIn } from '../accounts';
import { clubById, clubOf } from '../clubs/clubs';
import type { Club } from '../clubs/clubWords';
import {
  bookTrophies,
  endWeekSoon,
  putAt,
  rankOfClub,
  rollOver,
  standingsWith,
  tellTrophies,
  weekOfClub,
} from '../clubs/league';
import { metaOf } from '../clubs/records';
import { endBoostSoon, sellBoost } from '../clubs/trophies';
import { playerCalled, players } from '../players';
import { action, choice, refuse, service } from '../service';

/** Runs for the club in which Maya is. */
const forClub = (act: (club: Club) => unknown) => () => {
  const club = clubOf(players.now[0]!.plid);
  if (club) act(club);
};

const kGone = 1000;
/**
 * Each name stands for an index in the standings, one less than the place it tells: the 18th is
 * 17.
 */
const places = { first: 0, third: 2, tenth: 9, '18th': 17, 'last, without a trophy': kGone } as const;
type Place = keyof typeof places;
const names = Object.keys(places) as Place[];

/** The week ends in five seconds, with the club on this place. */
const endAt = (rank: number) =>
  action(
    forClub(club => {
      // The place is set before the club is told, so that what it hears already rests on the new
      // rank.
      putAt(club, rank);
      endWeekSoon();
      tellTrophies(club);
    }),
  );

export default service({
  title: 'Club league',
  routes: {
    'POST hubix/guild/rollover': signedIn(({ plid }) => {
      const club = clubOf(plid);
      if (!club) return refuse(404, { message: 'The player has no club' });
      // A week that `rollOver` does not begin is answered with 304 and without the club's data.
      if (!rollOver(club)) return refuse(304);
      return metaOf(club);
    }),
  },
  switches: {
    'Our place': choice(
      names,
      () => {
        const club = clubOf(players.now[0]!.plid);
        // Only exact ranks have a name. The sixth place, rank 5, matches none and shows as the
        // last choice, and so does having no club.
        return names.find(name => club && places[name] === rankOfClub(club)) ?? 'last, without a trophy';
      },
      place =>
        forClub(club => {
          putAt(club, places[place]);
          tellTrophies(club);
        })(),
    ),
    'Greta wins 25 trophies': action(
      forClub(club => {
        const greta = playerCalled('Greta')!.plid;
        // Greta can be in another club than Maya, and then nothing is booked.
        if (club.members.has(greta)) bookTrophies(club, greta, 25);
      }),
    ),
    'Greta buys a boost': action(
      forClub(club => {
        const greta = playerCalled('Greta')!.plid;
        if (club.members.has(greta)) sellBoost(club, greta, { lrm3_trophy_boost_1h: 1 });
      }),
    ),
    'The boost ends in ten minutes': action(forClub(endBoostSoon)),
    'The club behind us wins 200': action(
      forClub(club => {
        // The standings are indexed by rank, so a club on rank 4 has its pursuer at index 5.
        // Behind the last club there is nobody, and the switch does nothing.
        const behind = standingsWith(weekOfClub(club.id)!, club.id)[rankOfClub(club) + 1];
        const other = behind && clubById(behind.id);
        // The first member in the map wins them all, so the other club must have at least one.
        if (other) bookTrophies(other, [...other.members.keys()][0]!, 200);
      }),
    ),
    'The week ends: up': endAt(places.third),
    'The week ends: down': endAt(places['18th']),
    'The week ends: idle': endAt(kGone),
    'The week ends: unchanged': endAt(places.tenth),
    'Another member begins the new week': action(forClub(rollOver)),
  },
});
