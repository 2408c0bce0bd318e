/*
 * Lays out the small marks that sit on other elements: score and badge bubbles, locks and tab
 * badges. Nothing here holds state or reacts to presses; each variant is fixed by its props, so
 * the differences between neighbours show what a prop does. The values are picked for their width,
 * from one digit to three.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { Dot } from '@/ui/controls/Dot';
import { LockIcon } from '@/ui/controls/LockIcon';
import { NewBadge } from '@/ui/controls/NewBadge';
import { ScoreBubble } from '@/ui/controls/ScoreBubble';
import { TabBadge, TabBlankBadge } from '@/ui/controls/tabBadges';
import { MainColors } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * The mark comes after the icon and so is painted over it. A mark that positions itself absolutely
 * does so against this wrapper, not against the whole section.
 */
const Tab = ({ children }: { children: React.ReactNode }) => (
  <View>
    <Image source={Images.icon_events_off} style={styles.icon} />
    {children}
  </View>
);

/**
 * The zero badge passes `renderIfZero` explicitly, unlike the badges of 3 and 12. The tab badge
 * also takes text, as "!" shows.
 */
export default function Marks() {
  return (
    <>
      <States title="Bubbles">
        <State name="score">
          <ScoreBubble score={74} fontSize={14} />
        </State>
        <State name="badge">
          <BadgeBubble value={3} fontSize={15} badgeKey="Store" />
        </State>
        <State name="badge">
          <BadgeBubble value={12} fontSize={15} badgeKey="Store" />
        </State>
        <State name="zero">
          <BadgeBubble value={0} renderIfZero fontSize={15} badgeKey="Store" />
        </State>
        <State name="large">
          <ScoreBubble score={118} fontSize={24} />
        </State>
        <State name="new">
          <NewBadge />
        </State>
      </States>
      <States title="Locks">
        <State name="locked">
          <View style={styles.lock}>
            <LockIcon />
          </View>
        </State>
        <State name="opening">
          <View style={styles.lock}>
            <LockIcon unlock />
          </View>
        </State>
      </States>
      <States title="On tabs" background={MainColors.statusBar}>
        <Tab>
          <TabBadge badgeKey="Events" badgeValue={2} />
        </Tab>
        <Tab>
          <TabBadge badgeKey="Events" badgeValue={150} />
        </Tab>
        <Tab>
          <TabBadge badgeKey="Events" badgeValue="!" />
        </Tab>
        <Tab>
          <TabBlankBadge badgeKey="Events" />
        </Tab>
        <Tab>
          <Dot />
        </Tab>
      </States>
    </>
  );
}

/**
 * The lock gets its 60 by 60 box from the wrapper around it, as no size is passed to the icon.
 */
const styles = StyleSheet.create({ icon: { width: 38, height: 28 }, lock: { width: 60, height: 60 } });
