export default {
  lrm3_bundle_ads_free_webstore: 'The ad-free bundle',
  mercova_purchase_dialog_title: 'It has arrived!',
  mercova_purchase_dialog_free_gift_title: 'A gift for you!',
  mercova_purchase_dialog_subtext: 'From the web shop, with love',
  mercova_purchase_dialog_message: '%s from the web shop: all yours.',
  mercova_purchase_dialog_cta: 'Great!',
  mercova_ministore_cta: 'More coins in the web shop',
  mercova_store_card_title: 'Web shop',
  mercova_store_card_message: 'More coins for your money, in your browser.',
  mercova_store_card_cta: 'Visit',
};
