/*
 * Looks a username up through the user store and reports the outcome in a line of text under the
 * search bar. That one string is the whole state: empty while there is nothing to say, and cleared
 * again as soon as the text changes.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { SearchBar } from '@/ui/controls/SearchBar';
import { MainColors } from '@/ui/theme/tokens';

/** Finds a player by their username, who then stands in the list below. */
export function PlayerSearch() {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const [answer, setAnswer] = useState('');
  const find = async (name: string) => {
    setAnswer('Looking…');
    try {
      // An empty result means that nobody has the name; a rejected promise ends in the catch, so
      // the two read differently.
      const user = await userStore.findUserByUsername(name);
      setAnswer(user ? `Found ${user.unsafeFullDisplayName}` : `Nobody is called ${name}`);
    } catch {
      setAnswer('The server could not be asked');
    }
  };
  return (
    <View style={styles.search}>
      <SearchBar placeholder="Username" onEnter={find} onChangeText={() => setAnswer('')} />
      {answer ? <Text style={[debugMenuStyles.cellBodyText, styles.answer]}>{answer}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  search: { gap: 6, marginTop: 1, padding: 12, backgroundColor: MainColors.cardBackground },
  answer: { paddingHorizontal: 10 },
});
