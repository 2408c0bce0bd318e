/**
 * Spanish texts for what has brought trophies, behind a loader in trophyTexts. One trophy and
 * several have a key each: "+1 trofeo", but "+3 trofeos". The keys match those in en.ts.
 */
export default {
  guilds_trophy_source_classic_game_cumulative_score: '%s puntos en una partida',
  guilds_trophy_source_solo_challenge_game_mastery_score: '%s estrellas en la escalera',
  guilds_trophy_source_watch_to_earn: 'Vídeo visto',
  guilds_trophy_source_classic_end_of_game_complete: 'Partida terminada',
  guilds_trophy_source_classic_end_of_game_won: 'Partida ganada',
  guilds_trophy_source_bot_defeat: 'Bot vencido',
  guilds_trophy_source_daily_puzzle_complete: 'Acertijo resuelto',
  guilds_trophy_source_reward_description: '+%s trofeo',
  guilds_trophy_source_reward_description_plural: '+%s trofeos',
  guilds_trophy_source_reward_boost_description: '+%s por el impulso',
};
