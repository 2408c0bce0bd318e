export default {
  season_pass_unsupported_version_update_available_dialog_title: 'Une mise à jour t’attend',
  season_pass_unsupported_version_update_available_dialog_message:
    'Cette saison demande la dernière version de l’appli. Mets-la à jour pour retrouver tes objectifs et tes récompenses.',
  season_pass_unsupported_version_update_available_dialog_message_gameboard:
    'Les objectifs demandent la dernière version de l’appli. Ta partie ne bouge pas : mets à jour, puis continue.',
  season_pass_unsupported_version_update_available_dialog_update_cta: 'Mettre à jour',
  season_pass_hud_null_state_word: 'BIENTÔT',
  season_pass_hud_null_state_message: 'Une nouvelle saison',
  season_pass_hud_null_state_note: 'Les objectifs continuent',
  season_pass_hud_unsupported_state_message: 'La nouvelle saison est là',
  season_pass_hud_unsupported_state_note: 'Avec l’appli à jour',
  season_pass_hud_banner_new_season: 'Nouvelle saison',
  season_pass_hud_banner_ending_soon: 'Bientôt finie',
  season_pass_hud_ribbon_claim: 'Prendre',
  season_pass_hud_ribbon_claim_rewards: 'Prends %d récompense',
  season_pass_hud_ribbon_claim_rewards_plural: 'Prends %d récompenses',
  season_pass_hud_ribbon_claim_goals: 'Récupère %d objectif',
  season_pass_hud_ribbon_claim_goals_plural: 'Récupère %d objectifs',
  season_pass_hud_ribbon_new_goals: '%d nouveau',
  season_pass_hud_ribbon_new_goals_plural: '%d nouveaux',
  season_pass_hud_ribbon_streak_maintain: 'Jour %d',
  season_pass_hud_ribbon_streak_expiring: 'Sauve ta journée',
  season_pass_hud_ribbon_streak_expiring_plural: 'Sauve tes %d jours',
  season_pass_hud_ribbon_streak_days: '%d jour',
  season_pass_hud_ribbon_streak_days_plural: '%d jours',
  season_pass_hud_ribbon_expires_in: 'Encore %s',
  season_pass_rollover_notice_title: 'La prochaine saison arrive',
  season_pass_rollover_notice_message:
    'Ses niveaux et ses récompenses seront bientôt là. En attendant, tes objectifs et tes jours d’affilée continuent.',
  season_pass_rollover_notice_message_initial:
    'Pendant une saison, tes objectifs te font monter de niveau en niveau, chacun avec une récompense. La première commence bientôt. Tes objectifs sont déjà là.',
  season_pass_rollover_notice_cta: 'Voir mes objectifs',
};
