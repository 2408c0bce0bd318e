export default {
  inventory_stickers_header_title: 'Stickers',
  stickers_owned_section: 'Yours',
  inventory_stickers_none: 'No stickers yet. Boxes and prizes bring the first ones.',
  gameboard_stickers_drawer_tooltip_ftue: 'Add a sticker to your word!',
  gameboard_stickers_drawer_tooltip_invalid: 'Lay a word first, then a sticker',
  gameboard_stickers_reminder_drawer_title: 'A sticker with that?',
  gameboard_stickers_reminder_drawer_button: 'No, thanks',
  season_pass_rewards_sticker_normal: 'Sticker “%s”: send it in a chat or with a word.',
  sticker_how_to_earn: 'It comes out of boxes, and with prizes.',
};
