/*
 * Fills the place of the games list with one card and, once it is known that there are no games to
 * wait for, some rows of invented opponents. Two stores decide this: the game store tells whether
 * games were fetched since the cold launch, the user store whether this is the player's first day.
 * Until one of them says so, the card shows the 'late' texts and the rows are left out.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, Fonts, GameTypeColors, NeutralColors } from '@/ui/theme/tokens';
import '../texts/gamesListTexts';
import { GameSectionHeader } from './headers/GameSectionHeader';
import { CardRow } from './rows/CardRow';
import { CellStripe } from './stripes';

/**
 * Each name is part of two keys: 'friends' leads to the image `icon_seat_friends` and the text
 * `gamelist_seat_friends`, so a new guest needs both. The order counts, since lower windows show
 * only the first three.
 */
const guests = ['friends', 'rivals', 'faces', 'family', 'bookworms'] as const;
/** A tablet that is held upright has room for more. */
const kTall = 1000;

/**
 * For players without games: Otto has kept some seats free. It shows only after the server's answer, since the games
 * may still come.
 */
export const EmptyFiller = observer(function EmptyFiller() {
  // Read while the observer renders, so the card changes by itself when the fetch is done,
  // provided the store's field is observable.
  const { hasFetchedGamesSinceColdLaunch } = DependencyContainer.get(DomainStoreTypes.Game);
  // Who has just joined waits for no games.
  const isNew = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.isOnFirstDay === true;
  const isKnown = hasFetchedGamesSinceColdLaunch || isNew;
  return (
    <View>
      <GameSectionHeader showStripe isToActOn title={loc('gamelist_your_move_title')} />
      <CardRow isLast isToActOn height={128}>
        <CellStripe color={GameTypeColors.classic} />
        <Image source={Images.icon_onboardingv2_authentication_dialog} style={styles.otto} />
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={styles.title}>
            {loc(isKnown ? 'gamelist_empty_title' : 'gamelist_late_title')}
          </FittingText>
          <FittingText numberOfLines={4} style={styles.note}>
            {loc(isKnown ? 'gamelist_empty_note' : 'gamelist_late_note')}
          </FittingText>
        </View>
      </CardRow>
      {isKnown && <FreeSeats />}
    </View>
  );
});

/**
 * A component of its own, so the window's size is followed only while the seats are shown.
 */
function FreeSeats() {
  const { height } = useWindowDimensions();
  // An undefined end makes `slice` take the whole list. A window 844 high gets three seats, one of
  // 1180 gets all five, and so does one of exactly 1000. `isLast` below is therefore measured
  // against `seats`, not `guests`.
  const seats = guests.slice(0, height < kTall ? 3 : undefined);
  return (
    <>
      <GameSectionHeader showStripe title={loc('gamelist_their_move_title')} />
      {seats.map((guest, index) => (
        <CardRow key={guest} isLast={index === seats.length - 1} height={76}>
          <CellStripe color={GameTypeColors.classic} />
          <Image source={Images[`icon_seat_${guest}`]} style={styles.seat} />
          <View style={styles.texts}>
            <Text style={styles.guest}>{loc(`gamelist_seat_${guest}`)}</Text>
            <Text style={styles.note}>{loc('gamelist_free_seat')}</Text>
          </View>
        </CardRow>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  otto: { width: 122, height: 100, marginLeft: 17, marginRight: 10 },
  texts: { flex: 1, gap: 3, paddingRight: 14 },
  title: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 22, color: NeutralColors.quillInk },
  note: { ...Fonts.label2, color: NeutralColors.slate },
  seat: { marginLeft: 19, marginRight: 14 },
  guest: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
});
