export default {
  placeholder_home_greeting: 'Bienvenue à la table',
  placeholder_home_title: 'Tes parties seront ici',
  placeholder_home_note: 'Otto distribue encore les lettres : la liste des parties n’est pas prête.',
  placeholder_home_sign_out: 'Se déconnecter',
};
