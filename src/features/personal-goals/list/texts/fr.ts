/**
 * French words for the goals' list; the tag for new is shortened.
 */
export default {
  pgl_section_empty: 'De nouveaux objectifs arrivent bientôt',
  pgl_section_ext_weekly: 'Chaîne bonus',
  pgl_section_header_extra: 'BONUS',
  pgl_section_header_new: 'NOUV.',
  pgl_time_left_format: 'Encore %s',
  pgl_next_time_format: 'Suite dans %s',
};
