export default {
  push_notif_incentivized_title: 'Deixe o Otto avisar você',
  push_notif_incentivized_title_reward: 'Deixe o Otto avisar e ganhe %d moedas',
  push_notif_incentivized_message: 'Ative as notificações e saiba:',
  push_notif_incentivized_benefit_your_turn: 'quando for a sua vez',
  push_notif_incentivized_benefit_chat: 'quando alguém escrever para você',
  push_notif_incentivized_benefit_bots: 'quando um novo bot aparecer',
  push_notif_incentivized_cta: 'Sim, quero saber',
  push_notif_incentivized_cta_reward: 'Ganhar %d moedas',
  push_notif_incentivized_congratulations_title: 'Você não vai perder nada!',
  push_notif_incentivized_congratulations_subtitle: '%d moedas para você',
  push_notif_incentivized_congratulations_cta: 'Receber',
};
