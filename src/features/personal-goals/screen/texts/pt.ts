/**
 * Portuguese texts under the shared keys; the subtitle needs its %s for the picture that the
 * header inserts.
 */
export default {
  pgl_header_title: 'Metas',
  pgl_header_info: 'O que são as metas',
  pgl_header_subtitle: 'Alcance metas e junte %s',
  pgl_header_subtitle_complete: 'Você alcançou todas. Novas metas vêm aí!',
  pgl_gl_hud_reward_unlocking: 'Seu próximo baú',
  pgl_gl_hud_reward_unlocked: 'Seu baú chegou!',
  pgl_box_contents: 'O que pode haver no baú',
  pgl_all_complete: 'Tudo feito!',
};
