/**
 * English wording of the inbox; its keys are the ones the other languages repeat, so renaming one
 * means renaming it there.
 */
export default {
  inbox_title: 'Inbox',
  inbox_tab_featured: 'Featured',
  inbox_tab_messages: 'Messages',
  inbox_today: 'Today',
  inbox_cta_claim: 'Claim',
  inbox_cta_play: 'Play',
  inbox_cta_view: 'View',
  inbox_expiry_prefix_default: 'Ends in',
  inbox_last_minute: 'less than a minute',
  inbox_empty_title: 'No mail today',
  inbox_empty_subtitle: 'Otto has delivered everything. Come back soon!',
};
