export default {
  push_notif_incentivized_title: 'Laisse Otto te prévenir',
  push_notif_incentivized_title_reward: 'Laisse Otto te prévenir et gagne %d pièces',
  push_notif_incentivized_message: 'Active les notifications et tu sauras :',
  push_notif_incentivized_benefit_your_turn: 'quand c’est à toi de jouer',
  push_notif_incentivized_benefit_chat: 'quand un ami t’écrit',
  push_notif_incentivized_benefit_bots: 'quand un nouveau bot t’attend',
  push_notif_incentivized_cta: 'Oui, préviens-moi',
  push_notif_incentivized_cta_reward: 'Gagner %d pièces',
  push_notif_incentivized_congratulations_title: 'Tu ne rateras rien !',
  push_notif_incentivized_congratulations_subtitle: '%d pièces pour toi',
  push_notif_incentivized_congratulations_cta: 'Récupérer',
};
