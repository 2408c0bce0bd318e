/**
 * Spanish texts for the match of the day; the progress text takes two numbers in reading order,
 * the part before the whole, as in "3 de 10".
 */
export default {
  motd_gameslistcell_progress: '%d de %d',
  motd_gameslistcell_progress_begin: '%d jugadas',
  motd_gameslistcell_progress_completed: '¡Hecho!',
  motd_gameslistcell_subtitle: 'Partida del día',
  motd_cell_match: '%s juega como tú',
  motd_cell_partner: '%s tiene tiempo para ti',
  motd_cell_reward: 'tras %d jugada',
  motd_cell_reward_plural: 'tras %d jugadas',
  motd_return_tooltip: '¡Qué bien verte! Calienta con una partida tranquila.',
  motd_reward_title: '¡Una caja para ti!',
  motd_reward_message: 'Tu partida con %s va viento en popa.',
};
