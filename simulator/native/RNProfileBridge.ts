/*
 * Notes on the device channel what the script hands over about players, and keeps no copy here.
 * The help calls lead to the help desk.
 */
import type { RNProfileBridge } from '@/features/players';
import { noteOnDevice } from '../device/DeviceChannel';
import { openHelpDesk } from './helpDesk';

/**
 * Two records named Ada and Ben give "Ada, Ben"; a record without the key shows as "undefined".
 */
const namesOf = (records: readonly object[], key: string) =>
  records.map(record => String((record as Record<string, unknown>)[key])).join(', ');

const profileBridge: RNProfileBridge = {
  onFetchUserData: userData => noteOnDevice('Keeps the player’s data', userData),
  handleMatchingHubixIdsResponse: users => noteOnDevice(`Keeps players: ${namesOf(users, 'name')}`, users),
  onFetchProfiles: ({ profiles }) =>
    noteOnDevice(`Keeps profiles: ${namesOf(Object.values(profiles), 'username')}`, profiles),
  openHelpshift: openHelpDesk,
  openHelpshiftSection(sectionId) {
    noteOnDevice(`Looks up section ${sectionId}`);
    openHelpDesk(false);
  },
};

export default profileBridge;
