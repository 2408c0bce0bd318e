/**
 * German texts for the goals header and stamp; the header puts the key picture where the subtitle
 * has %s.
 */
export default {
  pgl_header_title: 'Ziele',
  pgl_header_info: 'Was Ziele sind',
  pgl_header_subtitle: 'Erreiche Ziele und sammle %s',
  pgl_header_subtitle_complete: 'Du hast alle erreicht. Neue Ziele sind unterwegs!',
  pgl_gl_hud_reward_unlocking: 'Deine nächste Kiste',
  pgl_gl_hud_reward_unlocked: 'Deine Kiste ist da!',
  pgl_box_contents: 'Was in der Kiste sein kann',
  pgl_all_complete: 'Alles geschafft!',
};
