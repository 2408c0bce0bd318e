/**
 * Italian words for the goals' list, with %s where the time goes.
 */
export default {
  pgl_section_empty: 'Nuovi obiettivi in arrivo',
  pgl_section_ext_weekly: 'Catena bonus',
  pgl_section_header_extra: 'EXTRA',
  pgl_section_header_new: 'NUOVO',
  pgl_time_left_format: 'Ancora %s',
  pgl_next_time_format: 'Altri tra %s',
};
