/*
 * Shows the players whom somebody has blocked, with a button for each to let them go. `show`
 * fetches the list by the `pin` from the address and builds the buttons; a button calls `unblock`,
 * which posts the id and then runs `show` again, so the list follows the server and not a guess of
 * its own. Both write to `state`, where the later sentence wins.
 */
import { hasTitleAround, say, write } from './say';

type Blocked = { readonly id: number; readonly name: string };

const query = new URLSearchParams(location.search);
const pin = query.get('pin') ?? '';
/**
 * Without the parameter `Number(null)` gives 0, which counts as no wish, so the whole list is
 * shown; `unblock_id=7` leaves only what has the id 7.
 */
const wanted = Number(query.get('unblock_id'));
const [state, list] = ['state', 'goods'].map(id => document.getElementById(id)!) as [HTMLElement, HTMLElement];

write({
  h1: 'Blocked players|Jugadores bloqueados|Joueurs bloqués|Blockierte Spieler|Giocatori bloccati|Jogadores bloqueados',
});
document.querySelector('h1')!.hidden = hasTitleAround;

/** `%s` is a player's name. */
const texts = {
  free: 'You can play with %s again.|Puedes volver a jugar con %s.|Tu peux de nouveau jouer avec %s.|Du kannst wieder mit %s spielen.|Puoi di nuovo giocare con %s.|Você pode jogar com %s de novo.',
  again: 'Please try again.|Inténtalo de nuevo.|Réessaie.|Versuch es noch einmal.|Riprova.|Tente de novo.',
  unknown:
    'We don’t know who you are. Please open this page in the app.|No sabemos quién eres. Abre esta página en la app.|Nous ne savons pas qui tu es. Ouvre cette page dans l’appli.|Wir wissen nicht, wer du bist. Bitte öffne diese Seite in der App.|Non sappiamo chi sei. Apri questa pagina nell’app.|Não sabemos quem é você. Abra esta página no app.',
  some: 'You won’t meet them in your games.|No los encontrarás en tus partidas.|Tu ne les croiseras pas dans tes parties.|In deinen Spielen begegnen sie dir nicht.|Non li incontrerai nelle tue partite.|Você não vai encontrar com eles nas suas partidas.',
  none: 'You have blocked nobody.|No has bloqueado a nadie.|Tu n’as bloqué personne.|Du hast niemanden blockiert.|Non hai bloccato nessuno.|Você não bloqueou ninguém.',
  unblock: 'Unblock %s|Desbloquear a %s|Débloquer %s|%s freigeben|Sblocca %s|Desbloquear %s',
};

async function unblock({ id, name }: Blocked): Promise<void> {
  const headers = { 'Content-Type': 'application/json' };
  const body = JSON.stringify({ pin, user_id: id });
  const { ok } = await fetch('/api/networkaccount/unblock', { method: 'POST', headers, body });
  // The fresh list comes first because `show` sets `state` itself; the other way round its
  // sentence would replace the answer to the press.
  await show();
  state.textContent = say(ok ? texts.free : texts.again).replace('%s', name);
}

async function show(): Promise<void> {
  const response = await fetch(`/api/networkaccount/blocked_players?pin=${encodeURIComponent(pin)}`);
  // A refusal changes the sentence only: buttons from an earlier call stay where they are.
  if (!response.ok) {
    state.textContent = say(texts.unknown);
    return;
  }
  const all = (await response.json()) as readonly Blocked[];
  const shown = wanted ? all.filter(({ id }) => id === wanted) : all;
  state.textContent = say(shown.length > 0 ? texts.some : texts.none);
  // Replacing all children at once lets `show` run again without doubling the buttons.
  list.replaceChildren(
    ...shown.map(player => {
      const button = document.createElement('button');
      button.className = 'action quiet';
      button.textContent = say(texts.unblock).replace('%s', player.name);
      button.onclick = () => void unblock(player);
      return button;
    }),
  );
}

void show();
