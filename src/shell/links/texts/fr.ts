export default {
  link_missing_title: 'Cette table n’est pas ici',
  link_missing_message: 'Ton lien mène à quelque chose qui n’existe pas dans cette appli.',
  create_sorry_title: 'Désolé',
  create_error_yourself: 'Impossible de jouer contre toi-même : tu connaîtrais toutes les lettres.',
  link_game_title: 'Jouer avec %s ?',
  link_game_message: 'Un lien t’invite à une nouvelle partie.',
  link_game_play: 'Jouer',
  link_game_not_now: 'Pas maintenant',
};
