/*
 * Sends one count of the player's friends, marked by whether the network is connected now, was
 * connected before, or has no earlier record.
 */
import { count } from '@/core/analytics/count';
import type { UserModel } from './models/UserModel';

/** What is counted of players. */
export class UserTaxonomy {
  /** How many friends the player has, and from where. */
  static trackASN(friends: readonly UserModel[], isConnected: boolean, hadSocialRecord: boolean): void {
    const ofNetwork = friends.filter(friend => friend.isFacebookFriend);
    const unconnected = hadSocialRecord ? 'was_connected' : 'not_connected';
    // Genus counts the recent opponents among the Facebook friends, value those among all friends,
    // so the two can differ.
    count({
      counter: 'social_network',
      kingdom: 'facebook',
      phylum: isConnected ? 'connected' : unconnected,
      class: String(friends.length),
      family: String(ofNetwork.length),
      genus: String(ofNetwork.filter(friend => friend.isRecentOpponent).length),
      value: friends.filter(friend => friend.isRecentOpponent).length,
    });
  }
}
