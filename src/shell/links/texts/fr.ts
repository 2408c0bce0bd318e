export default {
  link_missing_title: 'Cette table n’est pas encore dressée',
  link_missing_message:
    'Ton lien mène à une partie du jeu qu’Otto est encore en train de construire. Reviens bientôt !',
  create_sorry_title: 'Désolé',
  create_error_yourself: 'Impossible de jouer contre toi-même : tu connaîtrais toutes les lettres.',
};
