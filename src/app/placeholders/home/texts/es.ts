export default {
  placeholder_soon: 'PRONTO',
  placeholder_soon_Guilds:
    'Otto aún está pintando los letreros de las puertas. Todavía no hay clubes a los que unirse.',
  placeholder_soon_Leaderboard: 'Otto aún está sacando brillo a la copa. Todavía no hay clasificación.',
};
