export default {
  push_notif_incentivized_title: 'Lass Otto für dich klingeln',
  push_notif_incentivized_title_reward: 'Lass Otto klingeln und hol dir %d Münzen',
  push_notif_incentivized_message: 'Erlaube Benachrichtigungen, dann erfährst du:',
  push_notif_incentivized_benefit_your_turn: 'wenn du an der Reihe bist',
  push_notif_incentivized_benefit_chat: 'wenn dir jemand schreibt',
  push_notif_incentivized_benefit_bots: 'wenn ein neuer Bot da ist',
  push_notif_incentivized_cta: 'Ja, sag Bescheid',
  push_notif_incentivized_cta_reward: '%d Münzen holen',
  push_notif_incentivized_congratulations_title: 'Dir entgeht nichts mehr!',
  push_notif_incentivized_congratulations_subtitle: '%d Münzen für dich',
  push_notif_incentivized_congratulations_cta: 'Einsammeln',
};
