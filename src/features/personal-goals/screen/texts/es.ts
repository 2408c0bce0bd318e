/**
 * Spanish texts for the header and the stamp; %s has to stay in the subtitle, as the picture's
 * place.
 */
export default {
  pgl_header_title: 'Objetivos',
  pgl_header_info: 'Qué son los objetivos',
  pgl_header_subtitle: 'Cumple objetivos y consigue %s',
  pgl_header_subtitle_complete: 'Los has cumplido todos. ¡Pronto llegan más!',
  pgl_gl_hud_reward_unlocking: 'Tu próxima caja',
  pgl_gl_hud_reward_unlocked: '¡Tu caja ya está aquí!',
  pgl_box_contents: 'Qué puede haber en la caja',
  pgl_all_complete: '¡Todo hecho!',
};
