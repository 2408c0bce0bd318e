import { say, write } from './say';

const address = new URLSearchParams(location.search);
/** A player, or a club. */
const username = address.get('username') ?? '';
const guildName = address.get('guild_name') ?? '';
document.getElementById('player')!.textContent = username || guildName;

write({
  h1: 'What happened?|¿Qué ha pasado?|Que s’est-il passé ?|Was ist passiert?|Che cosa è successo?|O que aconteceu?',
  'button:nth-child(1)':
    'Rude messages|Mensajes groseros|Messages grossiers|Unhöfliche Nachrichten|Messaggi maleducati|Mensagens grosseiras',
  'button:nth-child(2)': 'Cheating|Trampas|Triche|Schummeln|Imbrogli|Trapaça',
  'button:nth-child(3)':
    'A bad name or picture|Un nombre o una foto ofensivos|Un nom ou une photo choquants|Ein anstößiger Name oder ein anstößiges Bild|Un nome o una foto offensivi|Um nome ou uma foto ofensivos',
  'button:nth-child(4)': 'Something else|Otra cosa|Autre chose|Etwas anderes|Altro|Outra coisa',
});

const kThanks =
  'Thank you. We’ll look into it.|Gracias. Lo miraremos.|Merci. Nous allons regarder ça.|Danke. Wir sehen uns das an.|Grazie. Daremo un’occhiata.|Obrigado. Vamos dar uma olhada.';
const kAgain = 'Please try again.|Inténtalo de nuevo.|Réessaie.|Versuch es noch einmal.|Riprova.|Tente de novo.';

async function send(reason: string): Promise<void> {
  const headers = { 'Content-Type': 'application/json' };
  const body = JSON.stringify({ username, guildName, reason });
  const { ok } = await fetch('/api/csreport/create', { method: 'POST', headers, body });
  document.querySelector('h1')!.textContent = say(ok ? kThanks : kAgain);
}

for (const button of document.querySelectorAll('button')) button.onclick = () => void send(button.textContent);
