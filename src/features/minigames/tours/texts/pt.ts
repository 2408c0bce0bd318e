/**
 * Contains the Portuguese wording for the first visits to minigame events, under the keys of the
 * English text, and loads on demand. In the price of a board the values are picked by position:
 * with “conchas” first and 3 third, “%3$d %1$s” reads “3 conchas”, and the second value stays out
 * of the text. “Suas” and “As primeiras” agree with a feminine plural name. The picture marker
 * stands behind the name it shows, outside the bold passage, and has to stay there.
 */
export default {
  minigame_events_hud_ftue: 'A partir de agora seu evento mora aqui. Toque e entre!',
  minigame_events_intro_ftue_subtitle: 'É assim que se joga',
  minigame_events_intro_ftue_cta_ftue: 'Vamos lá',
  minigame_events_intro_ftue_cta_info: 'Entendi',
  minigame_events_intro_ftue_description_1: 'Jogue peças com %s {icon} em suas partidas. ',
  minigame_events_intro_ftue_description_1_2: 'Um medidor cheio as transforma em %s {icon}.',
  minigame_events_intro_ftue_description_2: 'Cada <b>%s</b> {icon} vira uma peça. Ache todas as palavras escondidas!',
  minigame_events_intro_ftue_description_3: 'Cuidado com as faíscas: cada uma tira um coração.',
  minigame_events_memory_match_intro_ftue_description_2: 'Vire duas peças. Se forem iguais, ficam abertas.',
  minigame_events_memory_match_intro_ftue_description_3: 'Ache todos os pares antes que seus turnos acabem.',
  minigame_events_landing_earn_ftue_1: 'Suas <b>%s</b> {icon} enchem este medidor. Está quase cheio!',
  minigame_events_landing_earn_ftue_2: 'Um medidor cheio traz <b>%s</b> {icon}. Aqui você acha partidas para enchê-lo.',
  minigame_events_landing_earn_ftue_2_memory_match:
    'Cada <b>%s</b> {icon} vem de um medidor cheio. Aqui você acha partidas para enchê-lo.',
  minigame_events_landing_memory_match_has_chip: 'Um tabuleiro custa <b>%3$d %1$s</b> {icon}. Você já tem: entre!',
  minigame_events_landing_memory_match_no_chip:
    'Um tabuleiro custa <b>%3$d %1$s</b> {icon}. As primeiras são um presente!',
  minigame_events_landing_memory_match_keep_playing: 'Seu tabuleiro fica como está. Continue quando quiser.',
};
