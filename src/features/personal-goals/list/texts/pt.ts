/**
 * Portuguese words for the goals' list; the time replaces %s.
 */
export default {
  pgl_section_empty: 'Novas metas vêm aí',
  pgl_section_ext_weekly: 'Corrente bônus',
  pgl_section_header_extra: 'EXTRA',
  pgl_section_header_new: 'NOVO',
  pgl_time_left_format: 'Mais %s',
  pgl_next_time_format: 'Mais em %s',
};
