/** What a phone number brings. */
export const kPhonePackage = 'lrm3_vip_collection_reward';
