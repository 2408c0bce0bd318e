export default {
  placeholder_soon: 'BIENTÔT',
  placeholder_soon_Guilds:
    'Otto peint encore les enseignes au-dessus des portes. Il n’y a pas encore de club à rejoindre.',
  placeholder_soon_Leaderboard: 'Otto astique encore la coupe. Il n’y a pas encore de classement.',
};
