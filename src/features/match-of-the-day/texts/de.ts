/**
 * German texts for the match of the day: %s takes a name and %d a number, so the progress text
 * with 3 and 10 reads "3 von 10".
 */
export default {
  motd_gameslistcell_progress: '%d von %d',
  motd_gameslistcell_progress_begin: '%d Züge',
  motd_gameslistcell_progress_completed: 'Geschafft!',
  motd_gameslistcell_subtitle: 'Spiel des Tages',
  motd_cell_match: '%s spielt wie du',
  motd_cell_partner: '%s hat Zeit für dich',
  motd_cell_reward: 'nach %d Zug',
  motd_cell_reward_plural: 'nach %d Zügen',
  motd_return_tooltip: 'Schön, dass du wieder da bist! Spiel dich locker ein.',
  motd_reward_title: 'Eine Kiste für dich!',
  motd_reward_message: 'Dein Spiel mit %s ist in vollem Gang.',
};
