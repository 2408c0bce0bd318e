/**
 * English words for the goals' list, with %s where the time goes.
 */
export default {
  pgl_section_empty: 'New goals are on their way',
  pgl_section_ext_weekly: 'Bonus chain',
  pgl_section_header_extra: 'EXTRA',
  pgl_section_header_new: 'NEW',
  pgl_time_left_format: '%s left',
  pgl_next_time_format: 'Next in %s',
};
