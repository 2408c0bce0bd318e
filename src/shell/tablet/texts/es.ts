export default {
  tablet_close_column: 'Cerrar',
  tablet_side_panel_chat: 'CHAT',
  tablet_side_panel_dictionary: 'DICCIONARIO',
  tablet_stage_title: 'Sitio para más',
  tablet_stage_note: 'Lo que abras estará aquí, junto a tus partidas.',
};
