export default {
  placeholder_soon: 'EM BREVE',
  placeholder_soon_Leaderboard: 'O Otto ainda está polindo a taça. Ainda não há classificação.',
};
