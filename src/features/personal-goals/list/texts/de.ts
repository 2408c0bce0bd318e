/**
 * German words for the goals' list; the time replaces %s.
 */
export default {
  pgl_section_empty: 'Neue Ziele sind unterwegs',
  pgl_section_ext_weekly: 'Bonuskette',
  pgl_section_header_extra: 'EXTRA',
  pgl_section_header_new: 'NEU',
  pgl_time_left_format: 'Noch %s',
  pgl_next_time_format: 'Neu in %s',
};
