/**
 * Italian texts for the header and the stamp; the subtitle ends in %s, where the header draws its
 * picture.
 */
export default {
  pgl_header_title: 'Obiettivi',
  pgl_header_info: 'Cosa sono gli obiettivi',
  pgl_header_subtitle: 'Raggiungi gli obiettivi e raccogli %s',
  pgl_header_subtitle_complete: 'Li hai raggiunti tutti. Presto ne arrivano altri!',
  pgl_gl_hud_reward_unlocking: 'Il tuo prossimo forziere',
  pgl_gl_hud_reward_unlocked: 'Il tuo forziere è qui!',
  pgl_box_contents: 'Cosa può esserci nel forziere',
  pgl_all_complete: 'Tutto fatto!',
};
