import type { RNProfileBridge } from '@/features/players';
import { noteOnDevice } from '../device/DeviceChannel';

const namesOf = (records: readonly object[], key: string) =>
  records.map(record => String((record as Record<string, unknown>)[key])).join(', ');

const profileBridge: RNProfileBridge = {
  onFetchUserData: userData => noteOnDevice('Keeps the player’s data', userData),
  handleMatchingHubixIdsResponse: users => noteOnDevice(`Keeps players: ${namesOf(users, 'name')}`, users),
  onFetchProfiles: ({ profiles }) =>
    noteOnDevice(`Keeps profiles: ${namesOf(Object.values(profiles), 'username')}`, profiles),
  openHelpshift: isConversation =>
    noteOnDevice(isConversation ? 'Opens the conversation with the help desk' : 'Opens the help desk'),
  openHelpshiftSection: sectionId => noteOnDevice(`Opens section ${sectionId} of the help desk`),
};

export default profileBridge;
