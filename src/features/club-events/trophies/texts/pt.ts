/**
 * Portuguese texts for what has brought trophies, behind a loader in trophyTexts. The keys match
 * those in en.ts, and %s gives way to the number, as in "+3 troféus".
 */
export default {
  guilds_trophy_source_classic_game_cumulative_score: '%s pontos em um jogo',
  guilds_trophy_source_solo_challenge_game_mastery_score: '%s estrelas na escada',
  guilds_trophy_source_watch_to_earn: 'Vídeo visto',
  guilds_trophy_source_classic_end_of_game_complete: 'Jogo terminado',
  guilds_trophy_source_classic_end_of_game_won: 'Jogo vencido',
  guilds_trophy_source_bot_defeat: 'Bot vencido',
  guilds_trophy_source_daily_puzzle_complete: 'Enigma resolvido',
  guilds_trophy_source_reward_description: '+%s troféu',
  guilds_trophy_source_reward_description_plural: '+%s troféus',
  guilds_trophy_source_reward_boost_description: '+%s pelo impulso',
};
