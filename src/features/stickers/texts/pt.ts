export default {
  inventory_stickers_header_title: 'Figurinhas',
  stickers_owned_section: 'Suas',
  inventory_stickers_none: 'Ainda sem figurinhas. Elas chegam em baús e prêmios.',
  gameboard_stickers_drawer_tooltip_ftue: 'Coloque uma figurinha na palavra!',
  gameboard_stickers_drawer_tooltip_invalid: 'Primeiro a palavra, depois a figurinha',
  gameboard_stickers_reminder_drawer_title: 'Vai uma figurinha junto?',
  gameboard_stickers_reminder_drawer_button: 'Não, valeu',
  season_pass_rewards_sticker_normal: 'Figurinha “%s”: para o chat ou junto com uma palavra.',
  sticker_how_to_earn: 'Sai de baús e vem com prêmios.',
};
