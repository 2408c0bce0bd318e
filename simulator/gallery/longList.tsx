/*
 * Measures how smoothly a long list scrolls. A button swaps full rows for empty ones of the same
 * height, which separates the cost of the row content from that of the list itself. The other
 * button drives the list from top to bottom, one offset per animation frame, and prints how many
 * frames were missed. The fixed row height ties it together: the styles, the layout callback and
 * the length of the run all depend on it.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, Text, View, type FlatListInstance } from 'react-native';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { Gradient } from '@/ui/layout/Gradient';
import { smoothList } from '@/ui/layout/smoothList';
import { Avatar } from '@/ui/players/Avatar';
import type { AvatarUser } from '@/ui/players/avatarParts';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { AvatarSize, Fonts, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { goldenFrame, samplePlayers } from './frame/samplePlayers';

const kRows = 500;
const kRowHeight = 76;

interface Row {
  readonly place: number;
  readonly user: AvatarUser;
}

/**
 * Players repeat in turn once the samples run out, so `place`, not the user, is what identifies a
 * row.
 */
const rows: readonly Row[] = Array.from({ length: kRows }, (_, place) => ({
  place,
  user: samplePlayers[place % samplePlayers.length]!,
}));

const fill = () => <Gradient colors={['#FF9E1E', '#FB6649']} end={{ x: 1, y: 0 }} style={styles.fill} />;

/**
 * The values differ from row to row so that neighbours do not look alike: place 3 gets the golden
 * frame, progress 21 % 20 = 1 and badge 4.
 */
const FullRow = observer(({ place, user }: Row) => (
  <View style={styles.row}>
    <Avatar user={user} size={AvatarSize.Small} customFrameUri={place % 3 === 0 ? goldenFrame : undefined} />
    <View style={styles.middle}>
      <Text numberOfLines={1} style={styles.name}>
        {place + 1}. {user.firstInitial}
      </Text>
      <ProgressBar progress={(place * 7) % 20} goal={20} renderBar={fill} style={styles.bar} />
    </View>
    <CountdownClock timeRemaining={(place + 1) * 1_000_000} />
    <BadgeBubble value={(place % 12) + 1} fontSize={13} badgeKey={null} />
  </View>
));
const EmptyRow = () => <View style={styles.row} />;

const keyOf = ({ place }: Row) => String(place);
const renderFull = ({ item }: { item: Row }) => <FullRow {...item} />;
const renderEmpty = () => <EmptyRow />;
/**
 * Lets the list find a row without measuring it: index 10 starts at 760. It holds only while rows
 * are exactly `kRowHeight` high with no gap or header between them.
 */
const layoutOf = (_rows: unknown, index: number) => ({ length: kRowHeight, offset: kRowHeight * index, index });

/** 500 rows that scroll by themselves, full or empty, to see which frames each of them drops. */
export default function LongList() {
  // The flag is also the key of the list, so switching mounts a new list instead of reusing the
  // old rows.
  const [isFull, setFull] = useState(true);
  const [result, setResult] = useState('');
  const list = useRef<FlatListInstance>(null);
  // The ref is read anew for each offset, so a list swapped during the run is picked up, and a
  // missing one is skipped.
  const measure = async () => {
    setResult('…');
    setResult(await scrollThrough(offset => list.current?.scrollToOffset({ offset, animated: false })));
  };
  return (
    <View style={styles.page}>
      <View style={styles.controls}>
        <StandardSecondaryButton buttonSize="small" onPress={() => setFull(!isFull)}>
          {isFull ? 'Empty' : 'Full'}
        </StandardSecondaryButton>
        <StandardSecondaryButton buttonSize="small" onPress={measure}>
          Scroll
        </StandardSecondaryButton>
        <Text style={styles.result}>{result}</Text>
      </View>
      <FlatList
        {...smoothList}
        key={String(isFull)}
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        renderItem={isFull ? renderFull : renderEmpty}
        getItemLayout={layoutOf}
        style={styles.list}
      />
    </View>
  );
}
LongList.isList = true;

/** Points a second: a firm swipe. */
const kSpeed = 3000;
const kFrame = 1000 / 60;

/** Goes from the first to the last row and tells how many frames came late. */
async function scrollThrough(scrollTo: (offset: number) => void): Promise<string> {
  const frame = () => new Promise<number>(requestAnimationFrame);
  const begun = await frame();
  const times: number[] = [];
  // Offset follows elapsed time, not the frame count, so a late frame causes a bigger jump and the
  // run still takes about 38000 / 3000 = 12.7 seconds. The first offset is 0, so at least one time
  // is recorded before the loop ends.
  for (let now = begun, before = begun; ; before = now) {
    const offset = ((now - begun) / 1000) * kSpeed;
    if (offset > kRows * kRowHeight) break;
    scrollTo(offset);
    now = await frame();
    times.push(now - before);
  }
  // A gap of 50 ms spans three frames of 16.7 ms, so two were dropped. The lower bound of 0 keeps
  // a very short gap, which rounds to 0 frames, from counting as minus one.
  const dropped = times.reduce((sum, time) => sum + Math.max(0, Math.round(time / kFrame) - 1), 0);
  return `${dropped} of ${times.length + dropped} frames dropped, the longest took ${Math.max(...times).toFixed(0)} ms`;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 12 },
  result: { ...Fonts.label6, flex: 1 },
  list: { flex: 1, borderRadius: 16, backgroundColor: MainColors.cardBackground },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: kRowHeight,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: MainColors.cellDivider,
  },
  middle: { flex: 1, gap: 6 },
  name: { ...Fonts.smallCtaBold, color: NeutralColors.quillInk },
  bar: { height: 10 },
  fill: { flex: 1 },
});
