/** The help desk, which the native part opens: its answers, or at once the conversation with those who work there. */
import { say, write } from './say';

/**
 * Presence is enough: `?talk` and `?talk=` both open the conversation, whatever the value.
 */
const isConversation = new URLSearchParams(location.search).has('talk');

write({
  h1: isConversation
    ? 'Talk to us|Habla con nosotros|Parle-nous|Schreib uns|Scrivici|Fale com a gente'
    : 'How can we help?|¿Cómo podemos ayudarte?|Comment t’aider ?|Wie können wir helfen?|Come possiamo aiutarti?|Como podemos ajudar?',
  h2: 'Write to us|Escríbenos|Écris-nous|Schreib uns|Scrivici|Escreva para nós',
  '.action': 'Send|Enviar|Envoyer|Senden|Invia|Enviar',
});

/**
 * Pairs of question and answer, each text in all languages and divided by `|`, as `say` takes it.
 * `as const` makes them tuples, so the loop below gets two strings and not two that may be
 * undefined.
 */
const answers = [
  [
    'A word was refused|No han aceptado una palabra|Un mot a été refusé|Ein Wort zählt nicht|Una parola è stata rifiutata|Uma palavra foi recusada',
    'Only words of the game’s dictionary count. Names and abbreviations are not in it.|Solo valen las palabras del diccionario del juego. No están los nombres ni las abreviaturas.|Seuls les mots du dictionnaire du jeu comptent. Noms propres et abréviations n’y sont pas.|Es zählen nur Wörter aus dem Wörterbuch des Spiels. Namen und Abkürzungen stehen nicht darin.|Valgono solo le parole del dizionario del gioco. Nomi propri e abbreviazioni non ci sono.|Só valem as palavras do dicionário do jogo. Nomes e abreviações não estão nele.',
  ],
  [
    'Something I bought is missing|Falta algo que compré|Il manque un achat|Ein Kauf fehlt|Manca un acquisto|Falta algo que comprei',
    'Start the app again: what was paid comes with the next start.|Reinicia la app: lo pagado llega al volver a abrirla.|Relance l’appli : ce qui est payé arrive au prochain démarrage.|Starte die App neu: Was bezahlt ist, kommt mit dem nächsten Start.|Riavvia l’app: ciò che è pagato arriva al prossimo avvio.|Reinicie o app: o que foi pago chega na próxima abertura.',
  ],
] as const;
const questions = document.getElementById('questions')!;
// In a conversation the element leaves the page but not this variable: the loop still fills it,
// and nobody sees the result.
if (isConversation) questions.remove();
for (const [question, answer] of answers) {
  // `details` opens and closes by itself, so it needs no handler; its `summary` is the part that
  // stays visible.
  const entry = document.createElement('details');
  const summary = Object.assign(document.createElement('summary'), { textContent: say(question) });
  entry.append(summary, Object.assign(document.createElement('p'), { textContent: say(answer) }));
  questions.append(entry);
}

const form = document.querySelector('form')!;
// The label is copied from the heading, so this has to come after `write` has put the heading into
// the player's language.
document.querySelector('textarea')!.ariaLabel = document.querySelector('h2')!.textContent;
form.onsubmit = event => {
  // Otherwise the browser would load a page for the submitted form, and the thanks would be lost.
  event.preventDefault();
  // With the form gone, it cannot be submitted twice.
  form.remove();
  document.getElementById('answer')!.textContent = say(
    'Thank you. You’ll hear from us by e-mail.|Gracias. Te escribiremos por correo.|Merci. Nous te répondrons par e-mail.|Danke. Wir antworten dir per E-Mail.|Grazie. Ti risponderemo per e-mail.|Obrigado. Vamos responder por e-mail.',
  );
};
