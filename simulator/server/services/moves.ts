/*
 * Takes the moves that devices send. A move is first checked for its shape, then its game is found
 * among those of the signed-in player, and only then is it settled in whose name it is played.
 * Games with a rival go their own way and end early; the others may bring in the opponent and a
 * bot's answer once the move is accepted.
 */
import { isClosing } from '../../rules/Move';
import { signedIn } from '../accounts';
import { letBotAnswer } from '../games/botGames';
import { joinOpponent } from '../games/createGame';
import { gameById, opponentOf } from '../games/games';
import { moveTrouble, takeMove } from '../games/playMove';
import { isFilled, misfit } from '../misfit';
import { takeRivalMove } from '../rivals/playRivals';
import { rivalGameOf } from '../rivals/rivalGames';
import { Answer, refuse, service, toggleOf } from '../service';
import { isPlayedByDevice } from '../solo/soloGames';

const bodyRules = { game_type: isFilled };
const { isInteger } = Number;
const moveRules = {
  game_id: isInteger,
  user_id: isInteger,
  move_index: isInteger,
  from_x: isInteger,
  from_y: isInteger,
  to_x: isInteger,
  to_y: isInteger,
};

export default service({
  title: 'Moves',
  routes: {
    'POST hubix/moves': signedIn(async (player, { body }) => {
      // The inner move is checked only when the outer body fits, and the first complaint is the
      // one sent back.
      const message = misfit(bodyRules, body) ?? misfit(moveRules, body.move);
      if (message) return refuse(400, { message });
      const game = gameById(body.move.game_id);
      if (!game?.playerIds.includes(player.id)) return refuse(404, { message: 'The player has no such game' });
      const rival = rivalGameOf(game);
      if (rival) {
        if (body.move.user_id !== player.id) return refuse(403, { message: 'This is the move of another player' });
        const move = await takeRivalMove(rival, player, body.move);
        return move instanceof Answer ? move : { move };
      }
      // In a game played by the device, a move may carry the opponent's id. It is then taken in
      // the opponent's name.
      const isForBot = isPlayedByDevice(game) && body.move.user_id === opponentOf(game, player)?.id;
      // A closing move may bear another id as well, but unless it is for the bot it still counts
      // as the signed-in player's.
      if (body.move.user_id !== player.id && !isForBot && !isClosing(body.move))
        return refuse(403, { message: 'This is the move of another player' });
      const move = await takeMove(isForBot ? opponentOf(game, player)! : player, game, body.move);
      if (move instanceof Answer) return move;
      // A refused move has returned by now, so it neither brings in the opponent nor makes a bot
      // answer.
      joinOpponent(game, player);
      letBotAnswer(game);
      // Only the reply is bent, on a copy: a move to x 4 is echoed as 5, while the game keeps 4.
      return { move: moveTrouble.now.isEchoWrong ? { ...move, to_x: move.to_x + 1 } : move };
    }),
  },
  switches: {
    'Echo another move': toggleOf(moveTrouble, 'isEchoWrong'),
    'Hide live moves': toggleOf(moveTrouble, 'isLiveHidden'),
  },
});
