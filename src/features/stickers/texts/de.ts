export default {
  inventory_stickers_header_title: 'Sticker',
  stickers_owned_section: 'Deine',
  inventory_stickers_none: 'Noch keine Sticker. Die ersten stecken in Kisten und Preisen.',
  gameboard_stickers_drawer_tooltip_ftue: 'Leg einen Sticker zu deinem Wort!',
  gameboard_stickers_drawer_tooltip_invalid: 'Erst das Wort, dann der Sticker',
  gameboard_stickers_reminder_drawer_title: 'Noch ein Sticker dazu?',
  gameboard_stickers_reminder_drawer_button: 'Nein, danke',
  season_pass_rewards_sticker_normal: 'Sticker „%s“: für den Chat oder zu einem Wort.',
  sticker_how_to_earn: 'Er steckt in Kisten und kommt mit Preisen.',
};
