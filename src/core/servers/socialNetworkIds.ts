/** How servers name the networks that know a player. */
export const FacebookSNID = '1';
/** The game's own servers. */
export const HubixSNID = '22';
/** Nobody has signed in yet. */
export const AnonymousSNID = '24';
export const VantrelIdentityServiceSNID = '47';
export const SignInWithAppleSNID = '54';
