/**
 * Portuguese texts for the match of the day, which address the player as "você" and keep the same
 * placeholders under the same keys as the other languages.
 */
export default {
  motd_gameslistcell_progress: '%d de %d',
  motd_gameslistcell_progress_begin: '%d jogadas',
  motd_gameslistcell_progress_completed: 'Feito!',
  motd_gameslistcell_subtitle: 'Partida do dia',
  motd_cell_match: '%s joga como você',
  motd_cell_partner: '%s tem tempo para você',
  motd_cell_reward: 'após %d jogada',
  motd_cell_reward_plural: 'após %d jogadas',
  motd_return_tooltip: 'Que bom te ver! Aqueça com uma partida tranquila.',
  motd_reward_title: 'Um baú para você!',
  motd_reward_message: 'Sua partida com %s está a todo vapor.',
};
