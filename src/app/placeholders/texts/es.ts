export default {
  placeholder_home_greeting: 'Te damos la bienvenida a la mesa',
  placeholder_home_title: 'Aquí estarán tus partidas',
  placeholder_home_note: 'Otto aún está repartiendo las fichas: la lista de partidas no está lista.',
  placeholder_home_sign_out: 'Cerrar sesión',
};
