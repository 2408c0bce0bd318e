/**
 * Holds the Spanish texts for days in a row, under the same keys as the French and Italian tables,
 * so a key renamed here has to be renamed there too. A lone %s takes the one value of its text,
 * and a _plural twin stands beside some texts whose noun changes with the count. Numbered slots
 * differ in order between texts: the info message takes days, then keys, so 7 and 20 give "Cada 7
 * días seguidos te dan 20 llaves más", while the complete milestone subtext takes keys, then days.
 * Both spellings, streaks and steaks, occur in the keys.
 */
export default {
  personal_daily_goals_streaks_title: '%s día seguido',
  personal_daily_goals_streaks_title_plural: '%s días seguidos',
  personal_daily_goals_streaks_start: 'Empieza una nueva racha',
  personal_daily_goals_streaks_next_keys: 'Llaves el día %s',
  personal_daily_goals_streaks_tooltip: 'Recoge un objetivo diario y hoy contará.',
  personal_daily_goals_streaks_tooltip_expiring: 'El día acaba pronto. Recoge un objetivo diario y contará.',
  personal_daily_goals_streaks_info_title: 'Días seguidos',
  personal_daily_goals_streaks_info_message:
    'Recoge un objetivo diario cada día. Cada %1$s días seguidos te dan %2$s llaves más.',
  personal_daily_goals_streaks_info_cta: 'Entendido',
  personal_daily_goals_streaks_maintain_notif: '¡%s día seguido! Recoge un objetivo diario y hoy también contará.',
  personal_daily_goals_streaks_maintain_notif_plural:
    '¡%s días seguidos! Recoge un objetivo diario y hoy también contará.',
  personal_daily_goals_streaks_expiry_notif: 'El día casi ha terminado. ¡Un objetivo diario y contará!',
  personal_daily_goals_streaks_milestone_header: '¡Hoy cuenta!',
  personal_daily_goals_steaks_milestone_title: '%s día seguido',
  personal_daily_goals_steaks_milestone_title_plural: '%s días seguidos',
  personal_daily_goals_steaks_milestone_body_complete: '¡Conseguido: %s días sin descanso!',
  personal_daily_goals_steaks_milestone_body_incomplete: 'Vuelve mañana. Cada día cuenta en el camino a %s.',
  personal_daily_goals_steaks_milestone_subtext_complete: '%1$s llaves por %2$s días seguidos',
  personal_daily_goals_steaks_milestone_subtext_incomplete: 'Tras %s días te esperan llaves',
  personal_daily_goals_steaks_milestone_cta: 'Continuar',
};
