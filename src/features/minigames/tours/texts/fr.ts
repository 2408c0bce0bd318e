/**
 * Supplies the French wording for the first visits to minigame events, with the keys of the
 * English text, and loads on demand. The curly apostrophe, as in “C’est parti”, is part of the
 * text and needs no escape, where a straight one would end the single-quoted string. The marker
 * {icon} must stay untranslated and spelled exactly so, because withIcons looks for it letter by
 * letter. Names for %s stand in the plural after “des” and “Tes”, in the singular after “Chaque”.
 */
export default {
  minigame_events_hud_ftue: 'Ton événement est ici désormais. Touche-le et entre !',
  minigame_events_intro_ftue_subtitle: 'Voici comment jouer',
  minigame_events_intro_ftue_cta_ftue: 'C’est parti',
  minigame_events_intro_ftue_cta_info: 'Compris',
  minigame_events_intro_ftue_description_1: 'Joue des lettres avec des %s {icon} dans tes parties. ',
  minigame_events_intro_ftue_description_1_2: 'Une jauge pleine les change en %s {icon}.',
  minigame_events_intro_ftue_description_2:
    'Chaque <b>%s</b> {icon} retourne une lettre. Trouve tous les mots cachés !',
  minigame_events_intro_ftue_description_3: 'Attention aux étincelles : chacune coûte un cœur.',
  minigame_events_memory_match_intro_ftue_description_2:
    'Retourne deux lettres. Si elles sont identiques, elles restent ouvertes.',
  minigame_events_memory_match_intro_ftue_description_3: 'Trouve toutes les paires avant ton dernier tour.',
  minigame_events_landing_earn_ftue_1: 'Tes <b>%s</b> {icon} remplissent cette jauge. Elle est presque pleine !',
  minigame_events_landing_earn_ftue_2:
    'Une jauge pleine donne des <b>%s</b> {icon}. Voici des parties pour la remplir.',
  minigame_events_landing_earn_ftue_2_memory_match:
    'Chaque <b>%s</b> {icon} vient d’une jauge pleine. Voici des parties pour la remplir.',
  minigame_events_landing_memory_match_has_chip: 'Un plateau coûte <b>%3$d %1$s</b> {icon}. Tu les as : entre !',
  minigame_events_landing_memory_match_no_chip: 'Un plateau coûte <b>%3$d %1$s</b> {icon}. Les premiers sont offerts !',
  minigame_events_landing_memory_match_keep_playing: 'Ton plateau t’attend tel quel. Continue quand tu veux.',
};
