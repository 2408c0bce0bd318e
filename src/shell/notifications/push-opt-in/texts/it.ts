export default {
  push_notif_incentivized_title: 'Lascia che Otto ti avvisi',
  push_notif_incentivized_title_reward: 'Lascia che Otto ti avvisi e ricevi %d monete',
  push_notif_incentivized_message: 'Attiva le notifiche e saprai:',
  push_notif_incentivized_benefit_your_turn: 'quando tocca a te',
  push_notif_incentivized_benefit_chat: 'quando qualcuno ti scrive',
  push_notif_incentivized_benefit_bots: 'quando un nuovo bot ti aspetta',
  push_notif_incentivized_cta: 'Sì, avvisami',
  push_notif_incentivized_cta_reward: 'Ottieni %d monete',
  push_notif_incentivized_congratulations_title: 'Non ti perderai nulla!',
  push_notif_incentivized_congratulations_subtitle: '%d monete per te',
  push_notif_incentivized_congratulations_cta: 'Riscuoti',
};
