/**
 * Holds the German wording for the first visits to minigame events, under the same keys as the
 * English; minigameTourTexts loads it on demand. A plain %s takes the next value, while %3$d and
 * %1$s pick the third and the first by position, so the number can stand before the name.
 * withIcons cuts a text at the exact marker {icon} and highlights each piece by itself, so a bold
 * passage has to open and close on one side of it. “Jeder %s” wants a masculine singular.
 */
export default {
  minigame_events_hud_ftue: 'Hier wohnt ab jetzt dein Event. Tippe drauf und komm rein!',
  minigame_events_intro_ftue_subtitle: 'So geht’s',
  minigame_events_intro_ftue_cta_ftue: 'Los geht’s',
  minigame_events_intro_ftue_cta_info: 'Alles klar',
  minigame_events_intro_ftue_description_1: 'Lege Steine mit %s {icon} in deinen Spielen. ',
  minigame_events_intro_ftue_description_1_2: 'Eine volle Anzeige macht daraus %s {icon}.',
  minigame_events_intro_ftue_description_2:
    'Jeder <b>%s</b> {icon} dreht einen Stein um. Finde alle versteckten Wörter!',
  minigame_events_intro_ftue_description_3: 'Achtung, Funken: Jeder kostet ein Herz.',
  minigame_events_memory_match_intro_ftue_description_2: 'Drehe zwei Steine um. Sind sie gleich, bleiben sie offen.',
  minigame_events_memory_match_intro_ftue_description_3: 'Finde alle Paare, bevor dir die Züge ausgehen.',
  minigame_events_landing_earn_ftue_1: 'Deine <b>%s</b> {icon} füllen diese Anzeige. Sie ist fast voll!',
  minigame_events_landing_earn_ftue_2: 'Eine volle Anzeige bringt dir <b>%s</b> {icon}. Hier findest du Spiele dafür.',
  minigame_events_landing_earn_ftue_2_memory_match:
    'Jeder <b>%s</b> {icon} kommt aus einer vollen Anzeige. Hier findest du Spiele dafür.',
  minigame_events_landing_memory_match_has_chip: 'Ein Brett kostet <b>%3$d %1$s</b> {icon}. Du hast sie: Los geht’s!',
  minigame_events_landing_memory_match_no_chip:
    'Ein Brett kostet <b>%3$d %1$s</b> {icon}. Die ersten schenken wir dir!',
  minigame_events_landing_memory_match_keep_playing: 'Dein Brett bleibt, wie es ist. Spiel weiter, wann du willst.',
};
