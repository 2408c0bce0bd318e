import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { NoResultsFoundCell } from '@/features/friends/later';
import type { UserModel } from '@/features/players';
import { belowBanner } from '@/shell/headers/BelowBanner';
import { SearchBar, type SearchBarHandle } from '@/ui/controls/SearchBar';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { InfoButton } from '@/ui/headers/InfoButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { KeyboardAvoidingViewWithDefaultOffset } from '@/ui/layout/KeyboardAvoidingViewWithDefaultOffset';
import { smoothList } from '@/ui/layout/smoothList';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubNeutralColors, Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import '@/ui/texts/uiTexts';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import { ClubButton, kClubButtonRoom } from '../../controls/ClubButton';
import { GuildsTaxonomy } from '../../taxonomy/GuildsTaxonomy';
import { GuildsSecondaryScreenHeader } from '../GuildsSecondaryScreenHeader';
import '../texts/ownTexts';
import { useOwnGuild } from '../useOwnGuild';
import { ChosenPlayers } from './ChosenPlayers';
import { GuildsInviteSectionHeader } from './headings';
import { InviteSelection, type InviteSectionKey } from './InviteSelection';
import { InviteRow } from './InviteRow';

/** Where members invite friends, and others whose user name they know. */
const GuildsInvite = observer(function GuildsInvite() {
  const hasGuild = Boolean(useOwnGuild());
  const [selection] = useState(() => new InviteSelection());
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const searchBar = useRef<SearchBarHandle>(null);
  useMountEffect(() => {
    selection.begin();
    return () => selection.end();
  });
  return (
    <View style={styles.screen}>
      <GuildsSecondaryScreenHeader title={loc('guilds_invite_screen_header')} right={<Info selection={selection} />}>
        {isOnline && (
          <SearchBar
            ref={searchBar}
            placeholder={loc('search_by_name_or_username')}
            animateChanges
            onChangeText={DependencyContainer.get(ScreenStoreTypes.Social).onChangeText}
            style={styles.search}
          />
        )}
      </GuildsSecondaryScreenHeader>
      <KeyboardAvoidingViewWithDefaultOffset behavior="padding" style={styles.screen}>
        <ScreenWithLoadingSpinner name="GuildsInvite" isLoading={false} style={styles.screen}>
          {hasGuild && (
            <Players selection={selection} onLookAgain={() => searchBar.current?.clearTextFieldAndFocus()} />
          )}
        </ScreenWithLoadingSpinner>
      </KeyboardAvoidingViewWithDefaultOffset>
    </View>
  );
});

export default belowBanner(GuildsInvite);

interface SelectionProps {
  readonly selection: InviteSelection;
}

type Row = { readonly section: InviteSectionKey } | { readonly user: UserModel; readonly isLast: boolean };

const keyOf = (row: Row): string => ('user' in row ? String(row.user.id) : row.section);

/** Above a small phone's keyboard there is less: what the search has found needs it. */
const kEnoughRoom = 260;

const Players = observer(function Players({ selection, onLookAgain }: SelectionProps & { onLookAgain: () => void }) {
  const [hasRoom, setHasRoom] = useState(true);
  if (selection.hasFoundNobody) {
    return (
      <View style={styles.nobody}>
        <NoResultsFoundCell
          key={selection.searchText}
          searchResult={selection.searchText}
          onTryDifferentUsernamePressed={onLookAgain}
          onMount={() => GuildsTaxonomy.trackSearchPlayerNotFoundViewed(selection.searchText)}
        />
      </View>
    );
  }
  const rows = selection.sections.flatMap(({ key, users }): readonly Row[] => [
    { section: key },
    ...users.map((user, index) => ({ user, isLast: index === users.length - 1 })),
  ]);
  const titles = {
    users: loc(selection.searchText ? 'guilds_invite_section_found' : 'guilds_invite_section_users'),
    sent_invites: loc('guilds_invite_section_sent'),
  };
  return (
    <View onLayout={({ nativeEvent }) => setHasRoom(nativeEvent.layout.height >= kEnoughRoom)} style={styles.players}>
      {hasRoom && <ChosenPlayers selection={selection} />}
      <FlatList
        {...smoothList}
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) =>
          'user' in item ? (
            <InviteRow {...item} selection={selection} />
          ) : (
            <View style={styles.section}>
              <GuildsInviteSectionHeader content={titles[item.section]} />
              {item.section === 'users' && selection.sections[0]?.users.length === 0 && (
                <NobodyThere selection={selection} />
              )}
            </View>
          )
        }
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.list}
        ListFooterComponent={<View style={styles.room} />}
      />
      {hasRoom && <SendButton selection={selection} />}
    </View>
  );
});

const NobodyThere = observer(function NobodyThere({ selection: { nameSearch } }: SelectionProps) {
  return nameSearch === 'asked' ? (
    <View style={styles.wait}>
      <LoadingSpinner />
    </View>
  ) : (
    <FittingText adjustsFontSizeToFit={false} style={styles.note}>
      {loc(nameSearch === 'failed' ? 'dialog_generic_message' : 'guilds_invite_nobody')}
    </FittingText>
  );
});

const SendButton = observer(({ selection }: SelectionProps) => {
  const { size: count } = selection.selectedUsers;
  return (
    <View style={styles.button}>
      <ClubButton
        title={count > 0 ? sprintf(loc('guilds_invite_send_count', { count }), count) : loc('guilds_invite_button_cta')}
        icon={Images.icon_club_invite}
        isFlat={count === 0}
        isBusy={selection.isSending}
        onPress={() => count > 0 && send(selection)}
      />
    </View>
  );
});

async function send(selection: InviteSelection): Promise<void> {
  const isSamePlayer = samePlayer();
  const failed = await selection.send();
  if (!isSamePlayer() || !DependencyContainer.get(DomainStoreTypes.Guilds).hasCurrentGuild) return;
  const names = failed.map(({ displayName }) => displayName).join(', ');
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() =>
    failed.length > 0 ? (
      <StandardDialog
        title={loc('guilds_invite_failed_title')}
        message={sprintf(loc('guilds_invite_failed_message'), names)}
        buttonText={loc('dialog_ok')}
      />
    ) : (
      <StandardDialog
        title={loc('guilds_invite_sent_title')}
        message={loc('guilds_invite_sent_message')}
        buttonText={loc('dialog_continue')}
        onPress={GuildsTaxonomy.trackInviteSentDialogContinueClicked}
        onClosePress={GuildsTaxonomy.trackInviteSentDialogDismissClicked}
      />
    ),
  );
}

const InfoButtonWithTooltip = withTooltip(InfoButton);
const kInfoEvent = 'ShowGuildInviteInfoTooltip';

const Info = observer(({ selection }: SelectionProps) => (
  <InfoButtonWithTooltip
    event={kInfoEvent}
    tooltipText={sprintf(loc('guilds_invite_tooltip'), selection.maxGuildInvites)}
    arrowAlignment="right"
    useStandardTooltip
    useDynamicPositioning
    onTooltipShown={GuildsTaxonomy.trackSendInviteInfoTooltipViewed}
    accessibilityLabel={loc('guilds_invite_info')}
    onPress={() => {
      GuildsTaxonomy.trackSendInviteInfoButtonClicked();
      DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(kInfoEvent, kAtOnce);
    }}
  />
));

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  search: { height: 46, marginHorizontal: spacing.listSide, marginBottom: 14 },
  players: { flex: 1 },
  nobody: { padding: spacing.listSide },
  list: { paddingHorizontal: spacing.listSide },
  section: {
    marginTop: 12,
    borderTopLeftRadius: radii.card,
    borderTopRightRadius: radii.card,
    backgroundColor: MainColors.cardBackground,
  },
  note: { ...Fonts.body, padding: 20, color: NeutralColors.slate, textAlign: 'center' },
  wait: { alignItems: 'center', padding: 20 },
  room: { height: kClubButtonRoom },
  button: { position: 'absolute', left: 0, right: 0, bottom: 34, alignItems: 'center', pointerEvents: 'box-none' },
});
