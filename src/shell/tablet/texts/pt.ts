export default {
  tablet_close_column: 'Fechar',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Dicionário',
};
