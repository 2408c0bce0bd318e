const en = {
  terms: { title: 'Terms of service', text: 'Play fair, be kind, and leave some vowels for the others.' },
  privacy: { title: 'Privacy policy', text: 'We know your words and your games, and keep them to ourselves.' },
  data: {
    title: 'Your data',
    text: 'Would you like a copy of what we know of you?',
    address: 'Your e-mail address',
    button: 'Send it to me',
    done: 'It’s on its way. You’ll have it in a few days.',
  },
  deletion: {
    title: 'Delete your account',
    text: 'All your games go with it.',
    button: 'Delete it for good',
    done: 'It will be gone in a few days.',
  },
  sale: {
    title: 'Sale of your data',
    text: 'In California you decide whether we may sell your data.',
    forbid: 'Don’t sell it',
    allow: 'You may sell it',
    done: 'We’ll keep to that.',
  },
  unknown: 'We don’t know who you are. Please open this page in the app.',
};
export type Page = Exclude<keyof typeof en, 'unknown'>;

const de: typeof en = {
  terms: { title: 'Nutzungsbedingungen', text: 'Spiel fair, sei nett, und lass den anderen ein paar Vokale.' },
  privacy: { title: 'Datenschutzerklärung', text: 'Wir kennen deine Wörter und Partien und behalten sie für uns.' },
  data: {
    title: 'Deine Daten',
    text: 'Möchtest du eine Kopie von allem, was wir von dir wissen?',
    address: 'Deine E-Mail-Adresse',
    button: 'Schickt sie mir',
    done: 'Sie ist unterwegs. In ein paar Tagen hast du sie.',
  },
  deletion: {
    title: 'Dein Konto löschen',
    text: 'Alle deine Partien gehen mit.',
    button: 'Endgültig löschen',
    done: 'In ein paar Tagen ist es weg.',
  },
  sale: {
    title: 'Verkauf deiner Daten',
    text: 'In Kalifornien entscheidest du, ob wir deine Daten verkaufen dürfen.',
    forbid: 'Nicht verkaufen',
    allow: 'Ihr dürft sie verkaufen',
    done: 'Daran halten wir uns.',
  },
  unknown: 'Wir wissen nicht, wer du bist. Bitte öffne diese Seite in der App.',
};

/** The makers' lawyers have written no others yet. */
export const textsIn = (language: string): typeof en => (language.startsWith('de') ? de : en);
