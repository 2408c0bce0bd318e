/**
 * Words the first visits to minigame events in Spanish, key for key like the English, and is
 * fetched through the loader that minigameTourTexts registers. The first intro text ends in a
 * space, which keeps it apart from a sentence set right behind it; trimming it would make the two
 * run together. Names put in for %s have to fit the words around them: a singular after “Cada”, a
 * plural after “Tus”, and a masculine one where “Los tienes” or “Los primeros” follows.
 */
export default {
  minigame_events_hud_ftue: 'Tu evento vive aquí a partir de ahora. ¡Toca y entra!',
  minigame_events_intro_ftue_subtitle: 'Así se juega',
  minigame_events_intro_ftue_cta_ftue: '¡Vamos!',
  minigame_events_intro_ftue_cta_info: 'Entendido',
  minigame_events_intro_ftue_description_1: 'Juega fichas con %s {icon} en tus partidas. ',
  minigame_events_intro_ftue_description_1_2: 'Un medidor lleno las convierte en %s {icon}.',
  minigame_events_intro_ftue_description_2:
    'Cada <b>%s</b> {icon} da la vuelta a una ficha. ¡Encuentra todas las palabras!',
  minigame_events_intro_ftue_description_3: 'Cuidado con las chispas: cada una quita un corazón.',
  minigame_events_memory_match_intro_ftue_description_2:
    'Da la vuelta a dos fichas. Si son iguales, se quedan abiertas.',
  minigame_events_memory_match_intro_ftue_description_3: 'Encuentra todas las parejas antes de quedarte sin turnos.',
  minigame_events_landing_earn_ftue_1: 'Tus <b>%s</b> {icon} llenan este medidor. ¡Está casi lleno!',
  minigame_events_landing_earn_ftue_2: 'Un medidor lleno te da <b>%s</b> {icon}. Aquí hay partidas para llenarlo.',
  minigame_events_landing_earn_ftue_2_memory_match:
    'Cada <b>%s</b> {icon} sale de un medidor lleno. Aquí hay partidas para llenarlo.',
  minigame_events_landing_memory_match_has_chip: 'Un tablero cuesta <b>%3$d %1$s</b> {icon}. Los tienes: ¡adentro!',
  minigame_events_landing_memory_match_no_chip:
    'Un tablero cuesta <b>%3$d %1$s</b> {icon}. ¡Los primeros son un regalo!',
  minigame_events_landing_memory_match_keep_playing: 'Tu tablero se queda como está. Sigue cuando quieras.',
};
