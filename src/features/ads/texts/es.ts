export default {
  w2e_ccpa_opt_out_title: 'Por ahora no hay vídeos',
  w2e_ccpa_opt_out_subtitle:
    'Los vídeos viven de la publicidad, y nos has pedido que no compartamos tus datos para ella. Puedes cambiarlo en los ajustes.',
  w2e_video_error_title: 'Ahora no hay vídeos',
  w2e_video_error_message: 'Ahora mismo no hay ninguno. Prueba de nuevo en un rato.',
  w2e_solo_error_title: 'Ahora no hay vídeos',
  w2e_solo_error_message: 'Ahora mismo no hay ninguno. Puedes seguir sin él.',
  w2e_reward_error_title: 'Las monedas tardan',
  w2e_reward_config_error_message: 'Aún no sabemos cuántas monedas da el próximo vídeo. Prueba de nuevo en un rato.',
  w2e_reward_claim_error_message: 'Son tuyas de todos modos y llegarán con tu próximo vídeo.',
  w2e_no_reward_title: 'Esta vez no hay premio',
  w2e_no_reward_message: 'Llega al final del vídeo.',
  w2e_reward_title: '¡Gracias por verlo!',
  w2e_feature_carousel_title: 'Monedas por un vídeo',
  w2e_feature_carousel_description: 'Míralo hasta el final y gana %d monedas.',
  w2e_feature_carousel_watch_button: 'Ver',
  banner_ad_remove: 'Quitar los anuncios',
};
