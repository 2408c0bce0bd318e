/**
 * English texts under the keys that the other languages share; the subtitle's %s gives way to a
 * picture.
 */
export default {
  pgl_header_title: 'Goals',
  pgl_header_info: 'What goals are',
  pgl_header_subtitle: 'Reach goals and collect %s',
  pgl_header_subtitle_complete: 'You’ve reached them all. New goals are on their way!',
  pgl_gl_hud_reward_unlocking: 'Your next box',
  pgl_gl_hud_reward_unlocked: 'Your box is here!',
  pgl_box_contents: 'What may be in the box',
  pgl_all_complete: 'All done!',
};
