export default {
  tablet_close_column: 'Schließen',
  tablet_side_panel_chat: 'CHAT',
  tablet_side_panel_dictionary: 'WÖRTERBUCH',
  tablet_stage_title: 'Platz für mehr',
  tablet_stage_note: 'Was du öffnest, liegt hier: gleich neben deinen Spielen.',
};
