/*
 * Carries invitations between players: one route counts somebody who has arrived by a link, the
 * other sends an invitation out. The panel plays the friends' part for a chosen player. Both the
 * arrival route and the switch that counts a friend rely on `countFriend`, which counts and also
 * tells whether it did; the switch uses it as the search condition, so the search ends at the
 * first friend who is newly counted.
 */
import { ProcessReferralResponse } from '@/features/friends/referrals/ReferralService';
import { signedIn } from '../accounts';
import { createGame } from '../games/createGame';
import { gameById } from '../games/games';
import { moveFor } from '../games/simulatedPlayers';
import { isDigits, isFilled, misfit } from '../misfit';
import { isAutomaton, playerById, playerCalled, players, type Player } from '../players';
import { push } from '../pushes';
import { countFriend, payNextTier } from '../referrals';
import { action, choice, memory, note, refuse, service } from '../service';

const arrivalRules = { userid: isDigits, username: isFilled, user_agent: isFilled };
const invitationRules = { emailUrl: isFilled, pnUrl: isFilled, recipient_id: isDigits };

/** The player whose friends the panel brings. */
const chosen = memory(() => ({ name: 'Maya' }));
/**
 * Looked up at each use, so a new choice on the panel holds at once.
 */
const chosenPlayer = (): Player => playerCalled(chosen.now.name)!;

/** Each time somebody else, from the end of those who play. */
const nextFriend = (isWanted: (friend: Player) => boolean): Player | undefined =>
  players.now.toReversed().find(friend => !isAutomaton(friend) && friend !== chosenPlayer() && isWanted(friend));

/**
 * One set for all hosts: a friend who has followed one player's link is not picked for another's.
 */
const followers = memory(() => new Set<number>());

/** Somebody follows the player's link, begins a game with them and makes the first move. */
async function followLink(): Promise<void> {
  // Held in a constant, so that another choice on the panel during the waits below does not send
  // the push to somebody else.
  const host = chosenPlayer();
  const friend = nextFriend(({ id }) => !followers.now.has(id));
  if (!friend) return;
  // Marked before the first wait, so that pressing the switch twice quickly brings two different
  // friends. A friend whose game fails to begin stays marked.
  followers.now.add(friend.id);
  const created = await createGame(friend, {
    create_type: 'TieredReferrals',
    random_seed: friend.id,
    opponent_id: host.id,
    game: { game_data: { game_lang: 'en' } },
  });
  // The result may be something other than a game, so its id is tested first. Without a game there
  // is neither a move nor a push.
  const game = 'id' in created && typeof created.id === 'number' ? gameById(created.id) : undefined;
  if (!game) return;
  // Awaited before the push, so that the move has been made when the host opens the game from the
  // link.
  await moveFor(friend, game);
  const link = `qv_action=navigate&qv_screen=game_invite_dialog&qv_game_id=${game.id}`;
  // One text in six languages, parted by bars. The invitation further down keeps the same order.
  const message =
    'Has come to play with you|Ha venido a jugar contigo|Est là pour jouer avec toi|Will mit dir spielen|Vuole giocare con te|Veio jogar com você';
  push(host, { title: friend.name, message, link, isNews: true });
}

export default service({
  title: 'Invitations',
  routes: {
    'POST hubix/process_referral': signedIn((player, { body }) => {
      const sender = playerById(Number(body?.sender_info?.userid));
      // The id in the body has to be that of the signed-in player, so nobody can report the
      // arrival of another. It is read only once the body fits the rules.
      const isComplete = !misfit(arrivalRules, body) && Number(body.userid) === player.id;
      if (!isComplete || !sender || sender === player) return refuse(400, ProcessReferralResponse.IncompleteData);
      // A friend who was counted before is no error: the answer says so without a refusal.
      return countFriend(sender, player) ? { success: true } : ProcessReferralResponse.AlreadyReceived;
    }),

    'POST hubix/invite_user': signedIn((player, { body }) => {
      const message = misfit(invitationRules, body);
      const friend = playerById(Number(body?.recipient_id));
      if (message || !friend) return refuse(400, { message: message ?? 'No such player' });
      // The two addresses part ways here: `emailUrl` goes with the noted e-mail, `pnUrl` with the
      // push.
      note('e-mail', `To ${friend.name}: ${player.name} would like to play with you`, { link: body.emailUrl });
      push(friend, {
        title: player.name,
        message:
          'Come and play words with me!|¡Ven a jugar a las palabras conmigo!|Viens jouer aux mots avec moi !|Komm, leg Wörter mit mir!|Vieni a giocare alle parole con me!|Vem jogar palavras comigo!',
        link: String(body.pnUrl),
        isNews: false,
      });
      return { sent: true };
    }),
  },
  switches: {
    'Friends of': choice(
      ['Maya', 'Greta', 'Leo'],
      () => chosen.now.name,
      name => (chosen.now.name = name),
    ),
    'Somebody opens the link': action(() => void followLink()),
    'Count a friend': action(() => void nextFriend(friend => countFriend(chosenPlayer(), friend))),
    'Pay the next prize': action(() => payNextTier(chosenPlayer())),
  },
});
