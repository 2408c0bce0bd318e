/*
 * Shows the main tab bar with different badges, and an animated badge that can be replayed. The
 * selected tab is kept here and goes to the bar together with its setter. The replay is a loop of
 * one flag: it starts the animation, the end of the animation clears it, and the button sets it
 * again.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { TabAnimatedBadge } from '@/shell/tabs/badges/TabAnimatedBadge';
import { TabCount } from '@/shell/tabs/badges/TabCount';
import { TabTextBadge } from '@/shell/tabs/badges/TabTextBadge';
import { MainNavTabBar, type Tab } from '@/shell/tabs/bar/MainNavTabBar';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { NeutralColors } from '@/ui/theme/tokens';
import { States } from './frame/States';

/** Says it again each time it is asked to. */
function Announcement({ isAsked, onEnd }: { isAsked: boolean; onEnd: () => void }) {
  return (
    <TabAnimatedBadge
      news={{ badgeKey: 'Events', count: 2 }}
      badgeText="NEW"
      shouldAnimate={isAsked}
      onAnimationComplete={onEnd}
    />
  );
}

export default function Tabs() {
  const [selectedIndex, setSelectedIndex] = useState(0);
  // True at first, so the badge animates once without a press. It has to go back to false at the
  // end: setting true over true is no change for React, and the button would then do nothing.
  const [isAsked, setAsked] = useState(true);
  // A plain function that returns the element, not a component. Used as a component, it would be a
  // new type on each render, and React would remount the bar.
  const bar = (tabs: Tab[]) => <MainNavTabBar tabs={tabs} selectedIndex={selectedIndex} onSelect={setSelectedIndex} />;
  return (
    <>
      <States title="Home's tabs">
        <View style={styles.bar}>
          {bar([
            { routeName: 'GameList', title: 'Games' },
            { routeName: 'Store', title: 'Store', Badge: Free },
            { routeName: 'InGameEvents', title: 'Events', Badge: News },
            { routeName: 'Leaderboard', title: 'Leaderboard' },
            { routeName: 'Social', title: 'Friends', Badge: Many },
          ])}
        </View>
      </States>
      <States title="What is new, in a word first" background="#2A2060">
        <View style={styles.icon}>
          <Image source={Images.icon_events_off} style={styles.icon} />
          <Announcement isAsked={isAsked} onEnd={() => setAsked(false)} />
        </View>
        <CapsuleButton title="Again" onPress={() => setAsked(true)} style={styles.button} titleStyle={styles.title} />
      </States>
    </>
  );
}

/**
 * These constants stand below Tabs but are read only when it renders, after the whole module has
 * run. They are passed as components, not elements, so the bar creates them itself.
 */
const Free = () => <TabTextBadge badgeKey="StoreText" displayText="FREE" />;
const News = () => <TabCount badgeKey="Events" count={2} />;
/**
 * A three-digit number, as the wide counterpart to the single digit above.
 */
const Many = () => <TabCount badgeKey="Social" count={150} waiting={150} />;

const styles = StyleSheet.create({
  bar: { width: '100%', paddingTop: 24 },
  icon: { width: 38, height: 28 },
  button: { position: 'relative', marginLeft: 48, borderColor: NeutralColors.white },
  title: { color: NeutralColors.white },
});
