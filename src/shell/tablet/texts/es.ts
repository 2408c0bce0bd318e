export default {
  tablet_close_column: 'Cerrar',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Diccionario',
  tablet_stage_title: 'Sitio para más',
  tablet_stage_note: 'Lo que abras estará aquí, junto a tus partidas.',
};
