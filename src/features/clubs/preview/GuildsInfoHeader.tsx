import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, StatusBar, StyleSheet, View } from 'react-native';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import { ClubHead } from '../controls/ClubHead';
import { ClubSurfaceColors } from '../featureColours';
import { useBoard } from '../members/useBoard';
import type { GuildModel } from '../models/GuildModel';
import { GuildsUtils } from '../models/GuildsUtils';
import { GuildsSummary } from './GuildsSummary';

const kFold = 500;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/**
 * The club's text folds away when the list below has scrolled, and comes back at its beginning. `list` names the list, where
 * there are several.
 */
export function useFold(list = '') {
  const [height, setHeight] = useState(0);
  const [foldedList, setFoldedList] = useState<string>();
  const isFolded = foldedList === list;
  const setFolded = (isNow: boolean) => setFoldedList(isNow ? list : undefined);
  const onScroll = ({ nativeEvent }: ScrollEvent) => {
    const { y } = nativeEvent.contentOffset;
    // The list grows by the text's height: with less it would jump back.
    if (!isFolded && height > 0 && y > 2 * height) setFolded(true);
    else if (isFolded && y <= 0) setFolded(false);
  };
  return { fold: { height, isFolded, setHeight }, onScroll };
}

interface HeaderProps {
  readonly guild: GuildModel;
  readonly fold: ReturnType<typeof useFold>['fold'];
  /** The way back. */
  readonly left?: ReactNode;
  readonly right?: ReactNode;
  /** Below the text. */
  readonly children?: ReactNode;
  /** Another head goes on below. */
  readonly isOpenBelow?: boolean;
}

/** What a club says of itself, over its members. */
export const GuildsInfoHeader = observer(function GuildsInfoHeader({
  guild,
  fold,
  left,
  right,
  children,
  isOpenBelow = false,
}: HeaderProps) {
  const board = useBoard(guild, 'fetchGuildLeaderboard');
  const { countryCode, description, inviteStatus } = guild;
  const kind = inviteStatus && GuildsUtils.getInviteStatusList()[inviteStatus];
  const facts = [kind, countryCode && GuildsUtils.getCountryNameFromCode(countryCode)].filter(Boolean).join(' · ');
  return (
    <ClubHead isOpenBelow={isOpenBelow}>
      <StatusBar barStyle="light-content" />
      <View style={styles.bar}>
        {left}
        <View style={styles.grow} />
        {right}
      </View>
      <GuildsSummary guild={guild} leaderboardModel={board} />
      <Folding {...fold}>
        {description !== '' && (
          <FittingText adjustsFontSizeToFit={false} style={styles.text}>
            {description}
          </FittingText>
        )}
        <FittingText numberOfLines={1} style={styles.facts}>
          {facts}
        </FittingText>
      </Folding>
      {children}
    </ClubHead>
  );
});

function Folding({ height, isFolded, setHeight, children }: HeaderProps['fold'] & { readonly children: ReactNode }) {
  const [openness] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const duration = isMotionReduced() ? 0 : kFold;
    Animated.timing(openness, {
      toValue: isFolded ? 0 : 1,
      duration,
      easing: easings.outCubic,
      useNativeDriver: false,
    }).start();
  }, [isFolded, openness]);
  const measured = height > 0 && { height: Animated.multiply(openness, height), opacity: openness };
  return (
    <Animated.View style={[styles.folding, measured]}>
      <View
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={[styles.about, height > 0 && styles.measured]}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: 4, marginBottom: -8 },
  grow: { flex: 1 },
  folding: { marginBottom: 8, overflow: 'hidden' },
  about: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 6 },
  /** Its own height counts, not that of what folds around it. */
  measured: { position: 'absolute', left: 0, right: 0, top: 0 },
  text: { fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 21, color: ClubSurfaceColors.headText },
  facts: {
    marginTop: 4,
    fontFamily: FontNames.museo700,
    fontSize: 14,
    lineHeight: 19,
    color: ClubSurfaceColors.headText,
  },
});
