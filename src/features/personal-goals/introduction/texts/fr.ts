export default {
  pgl_ftue_intro_one: 'Du nouveau chaque jour',
  pgl_ftue_intro_two: 'Des objectifs pour vos mots',
  pgl_ftue_message:
    'Atteignez des objectifs dans vos parties et récupérez leurs clés %s. Elles remplissent la barre, et une barre pleine vous donne une boîte.',
  pgl_ftue_button: 'Compris',
  pgl_games_list_ftue_title: 'Jouez pour plus que des points',
  pgl_games_list_ftue_message:
    'Il y a de nouveaux objectifs chaque jour. Atteignez-en un dans une partie et gagnez des clés %s pour vos récompenses.',
  pgl_games_list_ftue_button: 'Voir',
  season_pass_nux_goals_tab: 'Chaque <b>objectif</b> atteint dans vos parties vous donne des clés.',
  season_pass_nux_path_tab: 'Vos clés vous font avancer sur le <b>pass</b>. Jetez un œil !',
  season_pass_nux_goals_item_claim: 'Celui-ci est déjà atteint. <b>Récupérez vos clés !</b>',
  season_pass_nux_goals_item_no_claim:
    'Voici un objectif du jour. <b>« Jouer »</b> vous mène là où vous pouvez l’atteindre.',
  season_pass_nux_next: 'Suivant',
  season_pass_nux_show_me: 'Voir',
};
