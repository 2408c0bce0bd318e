/**
 * Supplies the Italian wording for days in a row. The text for the next keys has the ordinal sign
 * right behind its slot, so the value has to be a bare number: 7 gives "Chiavi il 7º giorno".
 * Singular titles keep their %s instead of a written-out one, so the count is filled in for both
 * forms: "1 giorno di fila", "5 giorni di fila". In the complete milestone subtext slot 1 is the
 * keys and slot 2 the days; a reworded sentence may move the slots but must keep their numbers.
 */
export default {
  personal_daily_goals_streaks_title: '%s giorno di fila',
  personal_daily_goals_streaks_title_plural: '%s giorni di fila',
  personal_daily_goals_streaks_start: 'Inizia una nuova serie',
  personal_daily_goals_streaks_next_keys: 'Chiavi il %sº giorno',
  personal_daily_goals_streaks_tooltip: 'Riscuoti un obiettivo del giorno e oggi conterà.',
  personal_daily_goals_streaks_tooltip_expiring:
    'La giornata finisce presto. Riscuoti un obiettivo del giorno e conterà.',
  personal_daily_goals_streaks_info_title: 'Giorni di fila',
  personal_daily_goals_streaks_info_message:
    'Riscuoti un obiettivo ogni giorno. Ogni %1$s giorni di fila ricevi %2$s chiavi in più.',
  personal_daily_goals_streaks_info_cta: 'Ho capito',
  personal_daily_goals_streaks_maintain_notif:
    '%s giorno di fila! Riscuoti un obiettivo del giorno e conterà anche oggi.',
  personal_daily_goals_streaks_maintain_notif_plural:
    '%s giorni di fila! Riscuoti un obiettivo del giorno e conterà anche oggi.',
  personal_daily_goals_streaks_expiry_notif: 'La giornata è quasi finita. Un obiettivo del giorno e conterà!',
  personal_daily_goals_streaks_milestone_header: 'Oggi conta!',
  personal_daily_goals_steaks_milestone_title: '%s giorno di fila',
  personal_daily_goals_steaks_milestone_title_plural: '%s giorni di fila',
  personal_daily_goals_steaks_milestone_body_complete: 'Ce l’hai fatta: %s giorni senza pausa!',
  personal_daily_goals_steaks_milestone_body_incomplete: 'Torna domani. Ogni giorno conta per arrivare a %s.',
  personal_daily_goals_steaks_milestone_subtext_complete: '%1$s chiavi per %2$s giorni di fila',
  personal_daily_goals_steaks_milestone_subtext_incomplete: 'Dopo %s giorni ti aspettano delle chiavi',
  personal_daily_goals_steaks_milestone_cta: 'Continua',
};
