/**
 * Italian texts for the match of the day; the keys are the same as in the other languages, and a
 * translation changes the values alone.
 */
export default {
  motd_gameslistcell_progress: '%d di %d',
  motd_gameslistcell_progress_begin: '%d mosse',
  motd_gameslistcell_progress_completed: 'Fatto!',
  motd_gameslistcell_subtitle: 'Partita del giorno',
  motd_cell_match: '%s gioca come te',
  motd_cell_partner: '%s ha tempo per te',
  motd_cell_reward: 'dopo %d mossa',
  motd_cell_reward_plural: 'dopo %d mosse',
  motd_return_tooltip: 'Che bello rivederti! Scaldati con una partita tranquilla.',
  motd_reward_title: 'Un forziere per te!',
  motd_reward_message: 'La tua partita con %s è ben avviata.',
};
