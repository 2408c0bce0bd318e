/**
 * Provides the Italian wording for the first visits to minigame events, under the keys the English
 * text uses, and loads on demand. A changed key here would no longer answer to the name by which
 * the other languages know the text. The sentences agree with a feminine plural name in “Le tue”,
 * “Le hai” and “Le prime”, while “Ogni” wants a singular. In the texts on the price of a board the
 * number is the third value and the name the first.
 */
export default {
  minigame_events_hud_ftue: 'Da ora il tuo evento abita qui. Toccalo ed entra!',
  minigame_events_intro_ftue_subtitle: 'Si gioca così',
  minigame_events_intro_ftue_cta_ftue: 'Andiamo',
  minigame_events_intro_ftue_cta_info: 'Ho capito',
  minigame_events_intro_ftue_description_1: 'Gioca tessere con %s {icon} nelle tue partite. ',
  minigame_events_intro_ftue_description_1_2: 'Una barra piena le trasforma in %s {icon}.',
  minigame_events_intro_ftue_description_2: 'Ogni <b>%s</b> {icon} gira una tessera. Trova tutte le parole nascoste!',
  minigame_events_intro_ftue_description_3: 'Attenzione alle scintille: ognuna toglie un cuore.',
  minigame_events_memory_match_intro_ftue_description_2: 'Gira due tessere. Se sono uguali, restano scoperte.',
  minigame_events_memory_match_intro_ftue_description_3: 'Trova tutte le coppie prima di finire i turni.',
  minigame_events_landing_earn_ftue_1: 'Le tue <b>%s</b> {icon} riempiono questa barra. È quasi piena!',
  minigame_events_landing_earn_ftue_2: 'Una barra piena ti dà <b>%s</b> {icon}. Qui trovi partite per riempirla.',
  minigame_events_landing_earn_ftue_2_memory_match:
    'Ogni <b>%s</b> {icon} viene da una barra piena. Qui trovi partite per riempirla.',
  minigame_events_landing_memory_match_has_chip: 'Un tabellone costa <b>%3$d %1$s</b> {icon}. Le hai: entra!',
  minigame_events_landing_memory_match_no_chip: 'Un tabellone costa <b>%3$d %1$s</b> {icon}. Le prime sono un regalo!',
  minigame_events_landing_memory_match_keep_playing: 'Il tuo tabellone resta com’è. Continua quando vuoi.',
};
