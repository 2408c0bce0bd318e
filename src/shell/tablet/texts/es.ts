export default {
  tablet_close_column: 'Cerrar',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Diccionario',
};
