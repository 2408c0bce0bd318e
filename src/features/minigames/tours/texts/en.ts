/** What players are told at their first visits to minigame events. "{icon}" is a picture of what the text has just named. */
export default {
  minigame_events_hud_ftue: 'From now on your event lives here. Tap it and come in!',
  minigame_events_intro_ftue_subtitle: 'This is how it goes',
  minigame_events_intro_ftue_cta_ftue: 'Let’s go',
  minigame_events_intro_ftue_cta_info: 'Got it',
  minigame_events_intro_ftue_description_1: 'Play tiles that carry %s {icon} in your games. ',
  minigame_events_intro_ftue_description_1_2: 'A full meter turns them into %s {icon}.',
  minigame_events_intro_ftue_description_2: 'Each <b>%s</b> {icon} turns one tile over. Find all the hidden words!',
  minigame_events_intro_ftue_description_3: 'Mind the sparks: each one takes a heart.',
  minigame_events_memory_match_intro_ftue_description_2: 'Turn two tiles over. If they are alike, they stay open.',
  minigame_events_memory_match_intro_ftue_description_3: 'Find all the pairs before your turns run out.',
  minigame_events_landing_earn_ftue_1: 'Your <b>%s</b> {icon} fill this meter. It is almost full!',
  minigame_events_landing_earn_ftue_2: 'A full meter brings you <b>%s</b> {icon}. Here you find games to fill it in.',
  minigame_events_landing_earn_ftue_2_memory_match:
    'Every <b>%s</b> {icon} comes from a full meter. Here you find games to fill it in.',
  minigame_events_landing_memory_match_has_chip: 'A board takes <b>%3$d %1$s</b> {icon}. You have them: in you go!',
  minigame_events_landing_memory_match_no_chip: 'A board takes <b>%3$d %1$s</b> {icon}. The first ones are a present!',
  minigame_events_landing_memory_match_keep_playing: 'Your board stays as it is. Go on whenever you like.',
};
