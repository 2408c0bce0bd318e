/*
 * Serves the minigames to the app and lets a panel alter their state. Most routes come from four
 * sets of handlers spread into one table, and only the pictures are answered here. The switches
 * act on one player, whom `chosen` looks up at each use, so another choice holds from the next
 * switch on. Stages have a choice of event of their own, which does not touch the player.
 */
import { flipsOf, forgetPoints, pointsOf, setFlips, setPoints } from '../minigames/balances';
import { boardRoutes, playAllButOne, playOn } from '../minigames/boardRoutes';
import { beginAnew } from '../minigames/boards';
import { burstRoutes } from '../minigames/bursts';
import { kReefHunt, kShorePairs, minigames } from '../minigames/plannedMinigames';
import { eventRoutes, meterFate, meterFates } from '../minigames/eventRoutes';
import { pointRoutes } from '../minigames/pointRoutes';
import { finishAllStages, finishStage } from '../minigames/stages';
import { playerCalled, type Player } from '../players';
import { action, choice, memory, named, service } from '../service';
import { serveInScale } from './pictures';

const collectors = ['Maya', 'Greta', 'Leo'] as const;
const collector = memory<(typeof collectors)[number]>(() => 'Maya');
/**
 * The assertion holds only while `playerCalled` knows each name in `collectors`, so a name added
 * there needs a player too.
 */
const chosen = (): Player => playerCalled(collector.now)!;

/** The event whose stages the panel finishes. */
const staged = memory(() => minigames[0]!.name);
/**
 * The event is remembered by name, so no two minigames may share one: `find` would stop at the
 * first.
 */
const stagedEvent = (): number => minigames.find(({ name }) => name === staged.now)!.id;

type Change = { readonly Points?: unknown; readonly Flips?: unknown };

export default service({
  title: 'Minigames',
  routes: {
    ...boardRoutes,
    ...pointRoutes,
    ...eventRoutes,
    ...burstRoutes,
    'GET minigames/pictures/:place/:file': ({ params: { file = '', place = '' } }) =>
      serveInScale(file, `minigame_${place === 'goods' ? '' : `${place}_`}`),
  },
  switches: {
    'Reef Hunt: all but one tile': action(() => playAllButOne(chosen(), kReefHunt)),
    'Shore Pairs: all but one tile': action(() => playAllButOne(chosen(), kShorePairs)),
    'Reef Hunt: the other device plays on': action(() => playOn(chosen(), kReefHunt)),
    'Shore Pairs: the other device plays on': action(() => playOn(chosen(), kShorePairs)),
    Player: choice(
      collectors,
      () => collector.now,
      name => (collector.now = name),
    ),
    Event: named(
      () =>
        minigames.map(({ id, name, points }) => ({
          name,
          fields: { Points: pointsOf(chosen(), points), Flips: flipsOf(chosen(), id) },
          isChanged: false,
          note: 'The app asks when the player returns.',
        })),
      ({ fields = {}, name }) => {
        // A field that is missing leaves its balance alone, while 0 is written like any other
        // number. Points go by the event's `points` key, flips by its id.
        const { Flips, Points } = fields as Change;
        const event = minigames.find(each => each.name === name)!;
        if (Points !== undefined) setPoints(chosen(), event.points, Number(Points));
        if (Flips !== undefined) setFlips(chosen(), event.id, Number(Flips));
      },
    ),
    'Has never played': action(() => {
      // Boards are begun anew event by event, but points are forgotten once, for the player as a
      // whole.
      for (const { id } of minigames) beginAnew(chosen(), id);
      forgetPoints(chosen());
    }),
    'A bought meter': choice(
      meterFates,
      () => meterFate.now,
      fate => (meterFate.now = fate),
    ),
    'Stages of': choice(
      minigames.map(({ name }) => name),
      () => staged.now,
      name => (staged.now = name),
    ),
    'The next stage': action(() => finishStage(chosen(), stagedEvent())),
    'All stages are done': action(() => finishAllStages(chosen(), stagedEvent())),
  },
});
