/*
 * Fetches one blob of the logged-in player from remote storage, shows the reply as text and can
 * delete it. The hook holds the last reply and the two actions; both wait for the login before
 * they build their request. The page turns the reply into lines, looking up the player's entry
 * under the blob name and the user id.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { RemoteStorageReply } from '@/core/remote-storage/RemoteStorageService';
import { RemoteStorageBlobs } from '@/core/remote-storage/RemoteStorageStore';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { radii } from '@/ui/theme/tokens';
import { DebugMenuCell } from '../menu/DebugMenuCell';
import { debugMenuStyles } from '../menu/debugMenuStyles';
import { DebugPage } from '../menu/DebugPage';
import { prettyJson } from '../tools/prettyJson';

const blobName = RemoteStorageBlobs.ClientData;

/** The player's document as the server has it. */
export default function DebugStorageBlobMenu() {
  const { userId, response, fetchBlob, deleteBlob } = useBlob();
  return (
    <DebugPage>
      <Text selectable style={[debugMenuStyles.cellBodyText, styles.response]}>
        {response ? linesOf(response, userId).join('\n') : 'Loading...'}
      </Text>
      <View style={styles.actions}>
        <DebugMenuCell title="Fetch" onPress={fetchBlob} />
        <DebugMenuCell title="Delete" onPress={deleteBlob} />
      </View>
    </DebugPage>
  );
}

function useBlob() {
  const remoteStorageService = DependencyContainer.get(ServiceTypes.RemoteStorage);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const loginStore = DependencyContainer.get(DomainStoreTypes.Login);
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const [response, setResponse] = useState<RemoteStorageReply>();
  // Read anew at each call, as the user may be missing on the first draw; String then gives the
  // text 'undefined'.
  const userIdOfPlayer = () => String(userStore.loggedInUser?.vantrel_account_id);

  const ask = async () => {
    // Must come before the token and the id are read, or the request could carry those from before
    // the login.
    await userStore.whenLoggedInUser;
    return { authorization: `token ${loginStore.authToken}`, blobName, userId: userIdOfPlayer() };
  };

  const fetchBlob = async () => {
    try {
      // The request is built inside the try, so a failed wait for the login is logged here too.
      setResponse(await remoteStorageService.fetchPrivateBlob({ ...(await ask()), casOnly: false }));
    } catch (error) {
      // Drops the earlier document, so that it does not pass for the current one.
      setResponse(undefined);
      loggingService.error('Unexpected Response. ', error);
    }
  };

  const deleteBlob = async () => {
    try {
      await remoteStorageService.deletePrivateBlob(await ask());
      // Fetches only after the delete has succeeded, to show what the server now has. A failed
      // delete leaves the shown reply alone.
      await fetchBlob();
    } catch (error) {
      loggingService.error('Error on delete: ', error);
    }
  };

  useMountEffect(() => void fetchBlob());
  return { userId: userIdOfPlayer(), response, fetchBlob, deleteBlob };
}

/** Where nothing is wrong the error is a list. */
function linesOf({ status_code, data, error_data }: RemoteStorageReply, userId: string): string[] {
  // Without an entry for this player, the error of the reply as a whole is shown; otherwise the
  // entry's own status and error count.
  const entry = data?.[blobName]?.[userId];
  if (!entry) {
    if (isList(error_data)) return [];
    const { message = '', reason = '', save = '' } = error_data ?? {};
    return [`Status Code: ${status_code}`, 'Error:', message, reason, save];
  }
  const status = `Status Code: ${entry.status_code}`;
  if (!isList(entry.error_data)) return [`PLID: ${userId}`, status, 'Error:', entry.error_data?.reason ?? ''];
  const { cas = '', blob = '' } = entry.data ?? {};
  return [status, `CAS: ${cas}`, 'data:', blob && prettyJson(blob)];
}

/**
 * A type guard: where it answers false, TypeScript lets the caller read fields such as reason.
 */
const isList = (error: RemoteStorageReply['error_data']): error is readonly [] => Array.isArray(error);

const styles = StyleSheet.create({
  response: { marginBottom: 16, overflowWrap: 'anywhere' } as object,
  actions: { borderRadius: radii.card, overflow: 'hidden' },
});
