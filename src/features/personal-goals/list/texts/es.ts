/**
 * Spanish words for the goals' list, with %s where the time goes.
 */
export default {
  pgl_section_empty: 'Pronto habrá nuevos objetivos',
  pgl_section_ext_weekly: 'Cadena extra',
  pgl_section_header_extra: 'EXTRA',
  pgl_section_header_new: 'NUEVO',
  pgl_time_left_format: 'Quedan %s',
  pgl_next_time_format: 'Más en %s',
};
