export default {
  placeholder_home_greeting: 'Willkommen am Tisch',
  placeholder_home_title: 'Hier stehen bald deine Spiele',
  placeholder_home_note: 'Otto teilt noch die Steine aus: Die Spieleliste ist noch nicht fertig.',
  placeholder_home_sign_out: 'Abmelden',
};
