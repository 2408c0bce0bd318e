export default {
  push_notif_incentivized_title: 'Let Otto ring for you',
  push_notif_incentivized_title_reward: 'Let Otto ring, get %d coins',
  push_notif_incentivized_message: 'Allow notifications, and you’ll know:',
  push_notif_incentivized_benefit_your_turn: 'when it’s your turn',
  push_notif_incentivized_benefit_chat: 'when a friend writes',
  push_notif_incentivized_benefit_bots: 'when a new bot turns up',
  push_notif_incentivized_cta: 'Yes, let me know',
  push_notif_incentivized_cta_reward: 'Get %d coins',
  push_notif_incentivized_congratulations_title: 'You won’t miss a thing!',
  push_notif_incentivized_congratulations_subtitle: '%d coins for you',
  push_notif_incentivized_congratulations_cta: 'Collect',
};
