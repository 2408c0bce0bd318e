/**
 * French texts for what has brought trophies, behind a loader in trophyTexts. The keys match those
 * in en.ts, and a number takes the place of %s, as in "+3 trophées".
 */
export default {
  guilds_trophy_source_classic_game_cumulative_score: '%s points en une partie',
  guilds_trophy_source_solo_challenge_game_mastery_score: '%s étoiles sur l’échelle',
  guilds_trophy_source_watch_to_earn: 'Vidéo regardée',
  guilds_trophy_source_classic_end_of_game_complete: 'Partie terminée',
  guilds_trophy_source_classic_end_of_game_won: 'Partie gagnée',
  guilds_trophy_source_bot_defeat: 'Bot battu',
  guilds_trophy_source_daily_puzzle_complete: 'Énigme résolue',
  guilds_trophy_source_reward_description: '+%s trophée',
  guilds_trophy_source_reward_description_plural: '+%s trophées',
  guilds_trophy_source_reward_boost_description: '+%s grâce au boost',
};
