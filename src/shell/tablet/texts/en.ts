export default {
  tablet_close_column: 'Close',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Dictionary',
};
