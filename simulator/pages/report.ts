/*
 * Lets a player report another player or a club by pressing one reason. The address names whom it
 * is about, `reasons` becomes a list of buttons, and a press hands its text to `send`, which posts
 * it and answers on the page: with thanks and an empty list, or with a request to try again and
 * the same buttons.
 */
import { say, write } from './say';

const address = new URLSearchParams(location.search);
/** A player, or a club. */
const username = address.get('username') ?? '';
const guildName = address.get('guild_name') ?? '';
const [player, list, answer] = ['player', 'reasons', 'answer'].map(id => document.getElementById(id)!) as [
  HTMLElement,
  HTMLElement,
  HTMLElement,
];
player.textContent = username || guildName;

write({
  h1: 'What happened?|¿Qué ha pasado?|Que s’est-il passé ?|Was ist passiert?|Che cosa è successo?|O que aconteceu?',
});

/** By the sign before them. */
const reasons = {
  safety_mute:
    'Rude messages|Mensajes groseros|Messages grossiers|Unhöfliche Nachrichten|Messaggi maleducati|Mensagens grosseiras',
  safety_block: 'Cheating|Trampas|Triche|Schummeln|Imbrogli|Trapaça',
  setting_discover:
    'A bad name or picture|Un nombre o una foto ofensivos|Un nom ou une photo choquants|Ein anstößiger Name oder ein anstößiges Bild|Un nome o una foto offensivi|Um nome ou uma foto ofensivos',
  safety_report: 'Something else|Otra cosa|Autre chose|Etwas anderes|Altro|Outra coisa',
} as const;

const kThanks =
  'Thank you. We’ll look into it.|Gracias. Lo miraremos.|Merci. Nous allons regarder ça.|Danke. Wir sehen uns das an.|Grazie. Daremo un’occhiata.|Obrigado. Vamos dar uma olhada.';
const kAgain = 'Please try again.|Inténtalo de nuevo.|Réessaie.|Versuch es noch einmal.|Riprova.|Tente de novo.';

/** One report is enough: with the thanks the reasons go. */
async function send(reason: string): Promise<void> {
  const rows = [...list.querySelectorAll('button')];
  // The rows are locked until the answer is there, so a quick second press sends no second report.
  for (const row of rows) row.disabled = true;
  const headers = { 'Content-Type': 'application/json' };
  const body = JSON.stringify({ username, guildName, reason });
  // A refusal by the server and a lost connection both end as `false`; without the second handler
  // a lost connection would skip the lines below and leave the rows locked.
  const isDone = await fetch('/api/csreport/create', { method: 'POST', headers, body }).then(
    ({ ok }) => ok,
    () => false,
  );
  if (isDone) list.replaceChildren();
  for (const row of rows) row.disabled = false;
  answer.textContent = say(isDone ? kThanks : kAgain);
}

/**
 * Vite resolves this pattern while building, so it must be a literal, and its keys are the paths
 * as written here. The rows find their pictures by the same spelling; a reason whose key does not
 * begin with `s` would find none.
 */
const signs = import.meta.glob<string>('../../src/assets/img/sign_s*.webp', {
  eager: true,
  query: '?url',
  import: 'default',
});

list.replaceChildren(
  ...Object.entries(reasons).map(([sign, text]) => {
    const row = document.createElement('button');
    const picture = document.createElement('img');
    Object.assign(picture, { src: signs[`../../src/assets/img/sign_${sign}.webp`], alt: '' });
    row.className = 'row';
    row.append(picture, say(text));
    row.onclick = () => void send(say(text));
    return row;
  }),
);
