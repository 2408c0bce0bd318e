import { StyleSheet, Text, View } from 'react-native';
import { GradientBorderView } from '@/ui/layout/GradientBorderView';
import { GradientHelper } from '@/ui/layout/GradientHelper';
import { LargeImageBackground } from '@/ui/layout/LargeImageBackground';
import { LinearGradientRibbon } from '@/ui/layout/LinearGradientRibbon';
import { Images } from '@/assets/images';
import { editions, Fonts, MemoriesColor, NeutralColors, semantic } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

export default function Layout() {
  const ribbon = { gradientStartColor: MemoriesColor.rivalryCellLeftColor, gradientEndColor: '#C9243C' };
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

const styles = StyleSheet.create({
  box: { width: 92, height: 60, borderRadius: 14 },
  wide: { width: '100%' },
  picture: { width: '100%', height: 130, borderRadius: 14, overflow: 'hidden' },
  text: { ...Fonts.label4, padding: 14, color: NeutralColors.white },
});
