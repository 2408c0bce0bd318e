/** What players get who connect to the social network, by its name on the server. */
export const kConnectPackage = 'lrm_incentivized_fb_connect';
