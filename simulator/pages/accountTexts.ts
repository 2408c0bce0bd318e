/** Each text in all languages, as `localised` takes it. */
export const accountTexts = {
  terms: {
    title:
      'Terms of service|Condiciones del servicio|Conditions d’utilisation|Nutzungsbedingungen|Termini di servizio|Termos de serviço',
    text: 'Play fair, be kind, and leave some vowels for the others.|Juega limpio, sé amable y deja alguna vocal para los demás.|Joue franc jeu, sois aimable et laisse quelques voyelles aux autres.|Spiel fair, sei nett, und lass den anderen ein paar Vokale.|Gioca pulito, sii gentile e lascia qualche vocale agli altri.|Jogue limpo, seja gentil e deixe umas vogais para os outros.',
    more: [
      'Words count when the dictionary knows them. Nobody else decides.|Las palabras valen cuando el diccionario las conoce. Nadie más lo decide.|Un mot compte quand le dictionnaire le connaît. Personne d’autre n’en décide.|Wörter zählen, wenn das Wörterbuch sie kennt. Sonst entscheidet niemand.|Le parole valgono se il dizionario le conosce. Nessun altro decide.|As palavras valem quando o dicionário as conhece. Ninguém mais decide.',
      'Coins stay in the game: they never become money again.|Las monedas se quedan en el juego: nunca vuelven a ser dinero.|Les pièces restent dans le jeu : elles ne redeviennent jamais de l’argent.|Münzen bleiben im Spiel: Geld werden sie nie wieder.|Le monete restano nel gioco: non tornano mai a essere soldi.|As moedas ficam no jogo: nunca voltam a ser dinheiro.',
      'Players who hurt others can lose their account.|Quien hace daño a los demás puede perder su cuenta.|Qui fait du mal aux autres peut perdre son compte.|Wer anderen wehtut, kann das Konto verlieren.|Chi fa del male agli altri può perdere l’account.|Quem magoa os outros pode perder a conta.',
    ],
  },
  privacy: {
    title:
      'Privacy policy|Política de privacidad|Politique de confidentialité|Datenschutzerklärung|Informativa sulla privacy|Política de privacidade',
    text: 'We know your words and your games, and keep them to ourselves.|Conocemos tus palabras y tus partidas, y no se las contamos a nadie.|Nous connaissons tes mots et tes parties, et les gardons pour nous.|Wir kennen deine Wörter und Spiele und behalten sie für uns.|Conosciamo le tue parole e le tue partite, e ce le teniamo per noi.|Conhecemos suas palavras e suas partidas, e não contamos a ninguém.',
    more: [
      'Other players see your name, your picture and your level.|Los demás ven tu nombre, tu foto y tu nivel.|Les autres voient ton nom, ta photo et ton niveau.|Andere sehen deinen Namen, dein Bild und dein Level.|Gli altri vedono il tuo nome, la tua foto e il tuo livello.|Os outros veem seu nome, sua foto e seu nível.',
      'You can ask for a copy of your data, or have all of it deleted, whenever you like.|Puedes pedir una copia de tus datos, o que los borremos todos, cuando quieras.|Tu peux demander une copie de tes données, ou leur suppression, quand tu veux.|Du kannst jederzeit eine Kopie deiner Daten bekommen oder alle löschen lassen.|Puoi chiedere una copia dei tuoi dati, o farli cancellare tutti, quando vuoi.|Você pode pedir uma cópia dos seus dados, ou que apaguemos tudo, quando quiser.',
    ],
  },
  data: {
    title: 'Your data|Tus datos|Tes données|Deine Daten|I tuoi dati|Seus dados',
    text: 'Would you like a copy of what we know of you?|¿Quieres una copia de lo que sabemos de ti?|Veux-tu une copie de ce que nous savons de toi ?|Möchtest du eine Kopie von allem, was wir von dir wissen?|Vuoi una copia di quello che sappiamo di te?|Quer uma cópia do que sabemos sobre você?',
    address:
      'Your e-mail address|Tu dirección de correo|Ton adresse e-mail|Deine E-Mail-Adresse|Il tuo indirizzo e-mail|Seu endereço de e-mail',
    button: 'Send it to me|Enviádmela|Envoyez-la-moi|Schickt sie mir|Mandatemela|Quero receber',
    done: 'It’s on its way. You’ll have it in a few days.|Está en camino. La tendrás en unos días.|Elle est en route. Tu l’auras dans quelques jours.|Sie ist unterwegs. In ein paar Tagen hast du sie.|È in viaggio. L’avrai tra qualche giorno.|Está a caminho. Chega em alguns dias.',
  },
  deletion: {
    title:
      'Delete your account|Eliminar tu cuenta|Supprimer ton compte|Dein Konto löschen|Elimina il tuo account|Excluir sua conta',
    text: 'All your games go with it.|Todas tus partidas se van con ella.|Toutes tes parties partent avec lui.|Alle deine Spiele gehen mit.|Tutte le tue partite se ne vanno con lui.|Todas as suas partidas vão junto.',
    button:
      'Delete it for good|Eliminarla para siempre|Le supprimer pour de bon|Endgültig löschen|Eliminalo per sempre|Excluir de vez',
    done: 'It will be gone in a few days.|En unos días ya no estará.|Il aura disparu dans quelques jours.|In ein paar Tagen ist es weg.|Tra qualche giorno non ci sarà più.|Em alguns dias ela some.',
  },
  sale: {
    title:
      'Sale of your data|Venta de tus datos|Vente de tes données|Verkauf deiner Daten|Vendita dei tuoi dati|Venda dos seus dados',
    text: 'In California you decide whether we may sell your data.|En California decides tú si podemos vender tus datos.|En Californie, c’est toi qui décides si nous pouvons vendre tes données.|In Kalifornien entscheidest du, ob wir deine Daten verkaufen dürfen.|In California decidi tu se possiamo vendere i tuoi dati.|Na Califórnia, é você quem decide se podemos vender seus dados.',
    forbid: 'Don’t sell it|No los vendáis|Ne les vendez pas|Nicht verkaufen|Non vendeteli|Não vendam',
    allow:
      'You may sell it|Podéis venderlos|Vous pouvez les vendre|Ihr dürft sie verkaufen|Potete venderli|Podem vender',
    done: 'We’ll keep to that.|Así lo haremos.|C’est noté.|Daran halten wir uns.|Faremo così.|Combinado.',
  },
  unknown:
    'We don’t know who you are. Please open this page in the app.|No sabemos quién eres. Abre esta página en la app.|Nous ne savons pas qui tu es. Ouvre cette page dans l’appli.|Wir wissen nicht, wer du bist. Bitte öffne diese Seite in der App.|Non sappiamo chi sei. Apri questa pagina nell’app.|Não sabemos quem é você. Abra esta página no app.',
} as const;
/**
 * The names that the page parameter of the address may have. `unknown` is left out because it is a
 * bare string without title or text, shown in place of a page's own text. A key added above joins
 * this type by itself, but `show` needs a branch for it: its last else treats whatever is left as
 * the sale page. Only terms and privacy have `more`, and the test for those two names is what lets
 * `show` read it. The parts of each string keep one order: English, Spanish, French, German,
 * Italian, Portuguese.
 */
export type Page = Exclude<keyof typeof accountTexts, 'unknown'>;
