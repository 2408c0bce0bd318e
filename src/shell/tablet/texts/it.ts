export default {
  tablet_close_column: 'Chiudi',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Dizionario',
  tablet_stage_title: 'Spazio in più',
  tablet_stage_note: 'Quello che apri sta qui, accanto alle tue partite.',
};
