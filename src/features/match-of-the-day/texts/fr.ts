/**
 * French texts for the match of the day; the name may open a sentence or stand within it, so %s
 * has to stay wherever the wording moves.
 */
export default {
  motd_gameslistcell_progress: '%d sur %d',
  motd_gameslistcell_progress_begin: '%d coups',
  motd_gameslistcell_progress_completed: 'Bravo !',
  motd_gameslistcell_subtitle: 'Partie du jour',
  motd_cell_match: '%s joue comme toi',
  motd_cell_partner: '%s a du temps pour toi',
  motd_cell_reward: 'après %d coup',
  motd_cell_reward_plural: 'après %d coups',
  motd_return_tooltip: 'Te revoilà ! Échauffe-toi avec une partie tranquille.',
  motd_reward_title: 'Un coffre pour toi !',
  motd_reward_message: 'Ta partie avec %s est bien lancée.',
};
