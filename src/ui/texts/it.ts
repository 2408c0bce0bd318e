export default {
  create_game_dialog_badge_new: 'NUOVO',
  loading_page_default_message: 'Stiamo mescolando le tessere…',
  no_connection_toaster_message: 'Sei offline',
  lrm2_offline_screen_view_controller_message: 'Otto non trova la rete. Appena torni online, qui ritrovi tutto.',
};
