export default {
  tablet_close_column: 'Fermer',
  tablet_side_panel_chat: 'Discussion',
  tablet_side_panel_dictionary: 'Dictionnaire',
};
