import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { isWayBack } from '@/features/profile-editing/later';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { ClubNeutralColors, spacing } from '@/ui/theme/tokens';
import { ClubButton } from '../../controls/ClubButton';
import { GuildsSecondaryScreenHeader } from '../GuildsSecondaryScreenHeader';
import type { GuildModel } from '../../models/GuildModel';
import '../texts/ownTexts';
import { useOwnGuild } from '../useOwnGuild';
import { GuildForm } from './GuildForm';
import { GuildsProfileForm } from './GuildsProfileForm';
import { WayOut } from './WayOut';

/** Where the leader changes what the club shows of itself. */
const GuildsEdit = observer(function GuildsEdit() {
  const guild = useOwnGuild();
  return (
    <View style={styles.screen}>
      <GuildsSecondaryScreenHeader title={loc('guilds_edit_header')} />
      {guild && <EditForm guild={guild} />}
    </View>
  );
});

export default belowBanner(GuildsEdit);

const EditForm = observer(function EditForm({ guild }: { readonly guild: GuildModel }) {
  const [form] = useState(() => new GuildForm(guild));
  const { saveAndLeave } = useWayOut(form);
  const page = useRef<ScrollViewInstance>(null);
  const press = async () => {
    await saveAndLeave();
    if (form.isWrong) page.current?.scrollTo({ y: 0 });
  };
  return (
    <ScrollView
      ref={page}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      <GuildsProfileForm form={form} />
      <View style={styles.button}>
        <ClubButton title={loc('guilds_edit_save')} isFlat={!form.hasChanges} isBusy={form.isSaving} onPress={press} />
      </View>
    </ScrollView>
  );
});

function useWayOut(form: GuildForm): WayOut {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [way] = useState(() => new WayOut(form, navigation));
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        const { source, type } = event.data.action;
        if (way.isOpen || !isWayBack(type)) return;
        event.preventDefault();
        void way.ask(source !== undefined && source !== key);
      }),
    [key, navigation, way],
  );
  return way;
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  content: { paddingHorizontal: spacing.listSide, paddingBottom: 34 },
  button: { alignItems: 'center', marginTop: 22 },
});
