/**
 * Gives the French wording for days in a row, with the player addressed as "tu" throughout. Texts
 * without a _plural twin, such as the complete milestone body, have "jours" fixed in them and read
 * right only from two days on: 7 gives "Bravo : 7 jours sans pause !". The typographic apostrophe
 * is part of the text and also keeps the single-quoted strings from ending early. In the expiring
 * tooltip "elle" refers back to "La journée", so its two sentences have to be reworded together.
 */
export default {
  personal_daily_goals_streaks_title: '%s jour d’affilée',
  personal_daily_goals_streaks_title_plural: '%s jours d’affilée',
  personal_daily_goals_streaks_start: 'Une nouvelle série commence',
  personal_daily_goals_streaks_next_keys: 'Clés le jour %s',
  personal_daily_goals_streaks_tooltip: 'Récupère un objectif du jour et aujourd’hui comptera.',
  personal_daily_goals_streaks_tooltip_expiring:
    'La journée se termine bientôt. Récupère un objectif du jour et elle comptera.',
  personal_daily_goals_streaks_info_title: 'Jours d’affilée',
  personal_daily_goals_streaks_info_message:
    'Récupère un objectif du jour chaque jour. Tous les %1$s jours d’affilée, tu gagnes %2$s clés de plus.',
  personal_daily_goals_streaks_info_cta: 'Compris',
  personal_daily_goals_streaks_maintain_notif:
    '%s jour d’affilée ! Récupère un objectif du jour et aujourd’hui comptera aussi.',
  personal_daily_goals_streaks_maintain_notif_plural:
    '%s jours d’affilée ! Récupère un objectif du jour et aujourd’hui comptera aussi.',
  personal_daily_goals_streaks_expiry_notif: 'La journée est presque finie. Un objectif du jour et elle compte !',
  personal_daily_goals_streaks_milestone_header: 'Aujourd’hui compte !',
  personal_daily_goals_steaks_milestone_title: '%s jour d’affilée',
  personal_daily_goals_steaks_milestone_title_plural: '%s jours d’affilée',
  personal_daily_goals_steaks_milestone_body_complete: 'Bravo : %s jours sans pause !',
  personal_daily_goals_steaks_milestone_body_incomplete: 'Reviens demain. Chaque jour compte jusqu’à %s.',
  personal_daily_goals_steaks_milestone_subtext_complete: '%1$s clés pour %2$s jours d’affilée',
  personal_daily_goals_steaks_milestone_subtext_incomplete: 'Des clés t’attendent après %s jours',
  personal_daily_goals_steaks_milestone_cta: 'Continuer',
};
