export default {
  tablet_close_column: 'Schließen',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Wörterbuch',
};
