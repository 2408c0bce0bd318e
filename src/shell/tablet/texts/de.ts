export default {
  tablet_close_column: 'Schließen',
  tablet_side_panel_chat: 'Chat',
  tablet_side_panel_dictionary: 'Wörterbuch',
  tablet_stage_title: 'Platz für mehr',
  tablet_stage_note: 'Was du öffnest, liegt hier: gleich neben deinen Spielen.',
};
