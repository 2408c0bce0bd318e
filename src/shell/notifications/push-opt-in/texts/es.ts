export default {
  push_notif_incentivized_title: 'Deja que Otto te avise',
  push_notif_incentivized_title_reward: 'Deja que Otto te avise y gana %d monedas',
  push_notif_incentivized_message: 'Activa las notificaciones y sabrás:',
  push_notif_incentivized_benefit_your_turn: 'cuándo te toca jugar',
  push_notif_incentivized_benefit_chat: 'cuándo te escribe alguien',
  push_notif_incentivized_benefit_bots: 'cuándo te espera un nuevo bot',
  push_notif_incentivized_cta: 'Sí, avísame',
  push_notif_incentivized_cta_reward: 'Ganar %d monedas',
  push_notif_incentivized_congratulations_title: '¡No te perderás nada!',
  push_notif_incentivized_congratulations_subtitle: '%d monedas para ti',
  push_notif_incentivized_congratulations_cta: 'Recoger',
};
