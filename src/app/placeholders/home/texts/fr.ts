export default {
  placeholder_soon: 'BIENTÔT',
  placeholder_soon_Leaderboard: 'Otto astique encore la coupe. Il n’y a pas encore de classement.',
};
