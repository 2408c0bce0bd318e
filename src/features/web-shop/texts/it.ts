export default {
  lrm3_bundle_ads_free_webstore: 'Il pacchetto senza pubblicità',
  mercova_purchase_dialog_title: 'È arrivato!',
  mercova_purchase_dialog_free_gift_title: 'Un regalo per te!',
  mercova_purchase_dialog_subtext: 'Dal negozio web, con affetto',
  mercova_purchase_dialog_message: '%s dal negozio web: è tuo.',
  mercova_purchase_dialog_cta: 'Ottimo!',
  mercova_ministore_cta: 'Più monete nel negozio web',
  mercova_store_card_title: 'Negozio web',
  mercova_store_card_message: 'Più monete per i tuoi soldi, nel tuo browser.',
  mercova_store_card_cta: 'Visita',
};
