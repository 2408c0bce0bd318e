/**
 * French texts under the same keys; the article before %s is plural, and the picture drawn there
 * stands for the noun.
 */
export default {
  pgl_header_title: 'Objectifs',
  pgl_header_info: 'À quoi servent les objectifs',
  pgl_header_subtitle: 'Atteins des objectifs et gagne des %s',
  pgl_header_subtitle_complete: 'Tu les as tous atteints. D’autres arrivent bientôt !',
  pgl_gl_hud_reward_unlocking: 'Ton prochain coffre',
  pgl_gl_hud_reward_unlocked: 'Ton coffre est là !',
  pgl_box_contents: 'Ce que le coffre peut contenir',
  pgl_all_complete: 'Tout est fait !',
};
