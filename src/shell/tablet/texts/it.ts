export default {
  tablet_close_column: 'Chiudi',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Dizionario',
};
