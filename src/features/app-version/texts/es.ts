export default {
  rateme_simple_dialog_title: '¿Te gusta el juego?',
  rateme_simple_dialog_body_ios:
    'Tu valoración ayuda a otros amantes de las palabras a encontrar Lorimo. Es un minuto.',
  rateme_simple_dialog_body_android:
    'Tus estrellas ayudan a otros amantes de las palabras a encontrar Lorimo. Es un minuto.',
  rateme_simple_dialog_button_yes: 'Valorar Lorimo',
  rateme_dialog_title: '¿Qué te parece Lorimo?',
  rateme_dialog_text: 'Toca una estrella y cuéntanoslo.',
  rateme_dialog_close: 'Ahora no',
  rateme_ways_title: '¡Gracias!',
  rateme_ways_message: '¿Se lo cuentas también a los demás? O escríbenos: leemos todas las cartas.',
  rateme_ways_write: 'Escribirnos',
  app_update_offered_title: 'Hay una versión nueva',
  app_update_offered_message: 'Ya está lista para ti. Tus partidas te esperan donde las dejaste.',
  app_update_later: 'Más tarde',
  app_update_needed_title: 'Toca actualizar',
  app_update_needed_message: 'Esta versión ha jugado su última palabra. Descarga la nueva y tus partidas continúan.',
  app_update_button: 'Actualizar',
};
