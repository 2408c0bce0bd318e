export default {
  placeholder_soon: 'EM BREVE',
  placeholder_soon_Guilds: 'O Otto ainda está pintando as placas das portas. Ainda não há clubes para entrar.',
  placeholder_soon_Leaderboard: 'O Otto ainda está polindo a taça. Ainda não há classificação.',
};
