export default {
  tablet_close_column: 'Fechar',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Dicionário',
  tablet_stage_title: 'Espaço para mais',
  tablet_stage_note: 'O que você abrir fica aqui, ao lado das suas partidas.',
};
