/*
 * Sets up play against bots and a list of waiting games for the first player. A famous visitor can
 * be invited and made to resign, practice games can be planned through an experiment, and the
 * number of games that await a move can be cut or raised. Games are made and moved in by the same
 * functions as elsewhere on the server, one after the other.
 */
import { celebrities, invite, visitor } from '../celebrity';
import { botTrouble } from '../games/botGames';
import { createGame } from '../games/createGame';
import { gameById, gamesOf, isOver, moverOf, opponentOf } from '../games/games';
import { moveFor, resignFor } from '../games/simulatedPlayers';
import { isAutomaton, playerById, players, type Player } from '../players';
import { action, choice, memory, now, service, toggle, toggleOf } from '../service';
import { changeExperiment, isExperimentChanged } from './experiments';

const kPlanned = 'ForcedPracticePartnersAutoStart';
/** In seconds. */
const delays = [60, 600];

const amounts = ['as they are', 'few', 'many'] as const;
const kMany = 6;
const kNobody = 'nobody';
const visitors = [kNobody, ...Object.keys(celebrities)];
/**
 * A map finds just the listed names, so `kNobody` gives undefined, and inviting undefined leaves
 * no visitor chosen.
 */
const idOf = (name: string): number | undefined => new Map(Object.entries(celebrities)).get(name);

const waiting = memory((): { are: (typeof amounts)[number] } => ({ are: 'as they are' }));

/** Who holds the first device. */
const holder = () => players.now[0]!;

/**
 * Games against people that still run and where this player has the turn. Those against automatons
 * are left out.
 */
const gamesWaitingFor = (player: Player) =>
  gamesOf(player).filter(game => {
    const opponent = opponentOf(game, player);
    return opponent && !isAutomaton(opponent) && !isOver(game) && moverOf(game) === player.id;
  });

/** As after a game on another device, if none runs. */
async function loseToHolder(): Promise<void> {
  const bot = playerById(visitor() ?? 0);
  if (!bot) return;
  // A function and not a value, because it is asked again after a game may have been created.
  const runningGame = () => gamesOf(holder()).find(game => !isOver(game) && opponentOf(game, holder()) === bot);
  if (!runningGame()) {
    const game = { game_data: { game_lang: 'en' } };
    await createGame(holder(), { create_type: 'ManualBotMatched', random_seed: now(), opponent_id: bot.id, game });
  }
  resignFor(bot, runningGame());
}

/** Moves in all games but one, so that others have the turn. */
async function leaveFew(player: Player): Promise<void> {
  // The first game is skipped and keeps waiting. Moving in the others passes the turn on.
  for (const game of gamesWaitingFor(player).slice(1)) await moveFor(player, game);
}

/**
 * Up to six other players each start a game with this one and make the first move, which leaves
 * the turn here.
 */
async function addMany(player: Player): Promise<void> {
  const others = players.now.filter(other => other !== player).slice(0, kMany);
  for (const [index, other] of others.entries()) {
    const game = { game_data: { game_lang: 'en' } };
    const record = await createGame(other, {
      create_type: 'UsernameSearch',
      random_seed: 100 + index,
      opponent_id: player.id,
      game,
    });
    // `createGame` may answer with something other than a game. Such an answer has no id, and the
    // loop goes on with the next player.
    const created = 'id' in record ? gameById(record.id) : undefined;
    if (created) await moveFor(other, created);
  }
}

export default service({
  title: 'Bots',
  switches: {
    'Famous visitor': choice(
      visitors,
      () => visitors.find(name => idOf(name) === visitor()) ?? kNobody,
      name => invite(idOf(name)),
    ),
    'Visitor gives up against Maya': action(loseToHolder),
    'Refuse the next game': toggleOf(botTrouble, 'refusesNextGame'),
    'Plan games': toggle(
      () => isExperimentChanged(kPlanned),
      isOn => changeExperiment(kPlanned, isOn ? { practice_partners_seconds: delays } : undefined),
    ),
    'Games that wait for Maya': choice(
      amounts,
      () => waiting.now.are,
      async are => {
        // Noted before the games change, so the panel shows the choice while the moves are still
        // being made. "as they are" touches no game.
        waiting.now.are = are;
        if (are === 'few') await leaveFew(holder());
        if (are === 'many') await addMany(holder());
      },
    ),
  },
});
