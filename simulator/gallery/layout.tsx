/*
 * Lays out the app's gradients, panels, ribbons and picture backgrounds side by side, each with
 * fixed sample values. Nothing is bound or stored: the page is one static render, and variants
 * differ just by their props. The colours and pictures of the event are gathered in one object, so
 * that its two panels can be compared directly.
 */
import { StyleSheet, Text, View } from 'react-native';
import { TabHeader } from '@/ui/headers/TabHeader';
import { GradientBackground } from '@/ui/layout/GradientBackground';
import { GradientBorderView } from '@/ui/layout/GradientBorderView';
import { GradientHelper } from '@/ui/layout/GradientHelper';
import { LargeImageBackground } from '@/ui/layout/LargeImageBackground';
import { LinearGradientRibbon } from '@/ui/layout/LinearGradientRibbon';
import { OttoPage } from '@/ui/layout/OttoPage';
import { Images } from '@/assets/images';
import { editions, Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/** The pictures of an event come from the server; here the app's own stand in. */
const addressOf = (picture: unknown) => (picture as { uri: string }).uri;
/**
 * The keys match the props of GradientBackground, as the object is spread into it whole. The
 * pictures are passed as plain addresses, which addressOf takes from the imported images by a cast
 * without a check. The footer's ratio is 2.5, so across a width of 136 it would be 54.4 high.
 */
const event = {
  borderGradientStartColor: '#FFE9A8',
  borderGradientEndColor: '#B5650C',
  linearGradientStartColor: semantic.velvet[0],
  linearGradientEndColor: semantic.velvet[1],
  headerImage: addressOf(Images.header_events_lrm3),
  footerImage: addressOf(Images.bg_wotd),
  overrideFooterAspectRatio: 375 / 150,
};

export default function Layout() {
  // Both ribbons share these colours. The second has a title chosen to be too long for the band,
  // which shows how the ribbon deals with text that does not fit.
  const ribbon = { gradientStartColor: '#8E1F50', gradientEndColor: '#C9243C' };
  // The first gradient gives no end and so shows the default direction, down. An end of x 1 and y
  // 0 turns it across, and x 1 with y 1 runs it to the opposite corner. In the event's second
  // panel hideHeader and the border width of 0 follow the spread, so later additions to event
  // cannot override them.
  return (
    <>
      <States title="Gradients">
        <State name="down">
          <GradientHelper startColor={semantic.velvet[0]} endColor={semantic.velvet[1]} style={styles.box} />
        </State>
        <State name="across">
          <GradientHelper
            startColor={editions.lrm3.hero[0]}
            endColor={editions.lrm3.hero[1]}
            end={{ x: 1, y: 0 }}
            style={styles.box}
          />
        </State>
        <State name="corner to corner">
          <GradientHelper startColor="#FFD773" endColor="#FB6649" end={{ x: 1, y: 1 }} style={styles.box} />
        </State>
      </States>
      <States title="A tab with nothing to show">
        <State name="Otto says why">
          <View style={styles.tab}>
            <TabHeader title="Events" />
            <OttoPage picture={Images.image_no_events} word="QUIET" text="Otto is resting between two events." />
          </View>
        </State>
      </States>
      <States title="Panel with a gradient border">
        <GradientBorderView
          width={300}
          height={120}
          borderWidth={4}
          borderRadius={18}
          borderGradientStart="#FFE9A8"
          borderGradientEnd="#B5650C"
          bodyGradientStart={semantic.velvet[0]}
          bodyGradientEnd={semantic.velvet[1]}
          content={<Text style={styles.text}>Season of Tides</Text>}
        />
      </States>
      <States title="An event’s panel">
        <State name="with both pictures">
          <View style={styles.panel}>
            <GradientBackground {...event} />
          </View>
        </State>
        <State name="without a border">
          <View style={styles.panel}>
            <GradientBackground {...event} hideHeader overrideBorderWidth={0} />
          </View>
        </State>
      </States>
      <States title="Ribbons">
        <View style={styles.wide}>
          <LinearGradientRibbon {...ribbon} ribbonTitle="Rivalry of the week" />
        </View>
        <View style={styles.wide}>
          <LinearGradientRibbon
            {...ribbon}
            doubleSided
            ribbonTitle="Ein sehr langer Titel, der nicht auf das Band passt"
          />
        </View>
      </States>
      <States title="Picture behind content">
        <LargeImageBackground source={Images.bg_wotd} style={styles.picture}>
          <Text style={styles.text}>Word of the day</Text>
        </LargeImageBackground>
      </States>
    </>
  );
}

/**
 * The controls get boxes of a fixed size because several of them fill what surrounds them. The tab
 * is given the height of a small screen, without which the page with Otto would have no room to
 * spread out in. The picture needs its hidden overflow, or the image would show square corners
 * past the radius of 14. In text, padding and colour come after the font's spread and so win over
 * it.
 */
const styles = StyleSheet.create({
  tab: { width: 360, height: 560 },
  box: { width: 92, height: 60, borderRadius: 14 },
  panel: { width: 136, height: 150 },
  wide: { width: '100%' },
  picture: { width: '100%', height: 130, borderRadius: 14, overflow: 'hidden' },
  text: { ...Fonts.label4, padding: 14, color: NeutralColors.white },
});
