export default {
  pgl_ftue_intro_one: 'Nuevos cada día',
  pgl_ftue_intro_two: 'Objetivos para tus palabras',
  pgl_ftue_message:
    'Alcanza objetivos en tus partidas y recoge sus llaves %s. Llenan la barra, y una barra llena es una caja para ti.',
  pgl_ftue_button: 'Entendido',
  pgl_games_list_ftue_title: 'Juega por algo más que puntos',
  pgl_games_list_ftue_message:
    'Hay objetivos nuevos cada día. Alcanza uno en cualquier partida y gana llaves %s para tus recompensas.',
  pgl_games_list_ftue_button: 'Enséñamelos',
  season_pass_nux_goals_tab: 'Cada <b>objetivo</b> que alcanzas en tus partidas te da llaves.',
  season_pass_nux_path_tab: 'Tus llaves te llevan por el <b>pase</b>. ¡Échale un vistazo!',
  season_pass_nux_goals_item_claim: 'Este ya lo has alcanzado. <b>¡Recoge tus llaves!</b>',
  season_pass_nux_goals_item_no_claim:
    'Este es uno de los objetivos de hoy. <b>«Ir»</b> te lleva adonde puedes alcanzarlo.',
  season_pass_nux_next: 'Siguiente',
  season_pass_nux_show_me: 'Enséñamelo',
};
