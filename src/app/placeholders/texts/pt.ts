export default {
  placeholder_home_greeting: 'Que bom ter você à mesa',
  placeholder_home_title: 'Suas partidas vão ficar aqui',
  placeholder_home_note: 'O Otto ainda está distribuindo as peças: a lista de partidas não está pronta.',
  placeholder_home_sign_out: 'Sair',
};
