/*
 * Draws the top of the leaderboard tab: a band with the title between two sides of equal width,
 * the clock in the right one, and below them whatever children are passed in. The left side stays
 * empty as a counterweight, so the title is centred with or without a clock. The pill for the
 * clock is a component of its own, which takes finished text and can be handed in by the caller.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { HeroBand } from '@/ui/headers/HeroBand';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, layout, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';
import { LeaderboardRowColors } from '../featureColours';

/** Beside the title, in which a tablet's font may be larger. */
const kClockRoom = 92;

/** The tab's name, how long the week still runs, and which boards there are. */
export const LeaderboardHeader = observer(function LeaderboardHeader({
  clock,
  children,
}: {
  /**
   * Without it the right side keeps its width, and the title does not move.
   */
  clock?: ReactNode;
  children?: ReactNode;
}) {
  return (
    <View style={ShadowStyles.header}>
      <HeroBand>
        <View style={styles.bar}>
          <View style={styles.side} />
          <FittingText role="heading" numberOfLines={1} style={styles.title}>
            {loc('leaderboards_title')}
          </FittingText>
          <View style={styles.side}>{clock}</View>
        </View>
        {children}
      </HeroBand>
    </View>
  );
});

/** How long something runs, on the header. */
export const HeaderClock = ({ children }: { children: string }) => (
  <View style={styles.clock}>
    <Image source={Images.icon_clock_normal} tintColor={NeutralColors.white} style={styles.icon} />
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.time}>
      {children}
    </FittingText>
  </View>
);

/**
 * The clock may not outgrow its side: of 92 points, 18 go to padding, 13 to the icon and 5 to the
 * gap, which leaves 56 for the time. Its flexShrink holds longer text to that.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: layout.kNavigationHeaderHeight,
    paddingHorizontal: spacing.listSide,
  },
  side: { width: kClockRoom, alignItems: 'flex-end' },
  title: { ...Fonts.label4, flex: 1, color: NeutralColors.white, textAlign: 'center' },
  clock: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    maxWidth: '100%',
    height: 24,
    paddingLeft: 8,
    paddingRight: 10,
    borderRadius: 12,
    backgroundColor: LeaderboardRowColors.clock,
  },
  icon: { width: 13, height: 13 },
  time: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
});
