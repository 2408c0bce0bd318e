export default {
  pgl_ftue_intro_one: 'Du nouveau chaque jour',
  pgl_ftue_intro_two: 'Des objectifs pour tes mots',
  pgl_ftue_message:
    'Atteins des objectifs dans tes parties et récupère leurs clés %s. Elles remplissent la barre, et une barre pleine te donne un coffre.',
  pgl_ftue_button: 'Compris',
  pgl_games_list_ftue_title: 'Joue pour plus que des points',
  pgl_games_list_ftue_message:
    'Il y a de nouveaux objectifs chaque jour. Atteins-en un dans une partie et gagne des clés %s pour tes récompenses.',
  pgl_games_list_ftue_button: 'Voir',
  season_pass_nux_goals_tab: 'Chaque <b>objectif</b> atteint dans tes parties te donne des clés.',
  season_pass_nux_path_tab: 'Tes clés te font avancer sur le <b>pass</b>. Jette un œil !',
  season_pass_nux_goals_item_claim: 'Celui-ci est déjà atteint. <b>Récupère tes clés !</b>',
  season_pass_nux_goals_item_no_claim: 'Voici un objectif du jour. <b>« Jouer »</b> te mène là où tu peux l’atteindre.',
  season_pass_nux_next: 'Suivant',
  season_pass_nux_show_me: 'Voir',
};
