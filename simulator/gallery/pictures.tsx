/*
 * Shows pictures from the server in three situations (loaded, replaced by a fallback, behind
 * text), then a file fetched through the image cache, the localized bonus pictures and two
 * headers. Apart from KeptFile, the page is static and holds no state. KeptFile asks the cache
 * service after mounting and draws nothing until the answers are in.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Header } from '@/ui/headers/Header';
import { InfoButton } from '@/ui/headers/InfoButton';
import { LeaderboardColors } from '@/ui/headers/LeaderboardColors';
import { FastImageBackground } from '@/ui/pictures/FastImageBackground';
import { FastImageWithFallback } from '@/ui/pictures/FastImageWithFallback';
import { ImageCacheService } from '@/ui/pictures/ImageCacheService';
import { LocalizedImages } from '@/ui/pictures/LocalizedImages';
import { editions, Fonts, NeutralColors, radii, semantic } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * The path has no origin, so in the browser the page's own origin completes it.
 */
const picture = { uri: '/api/pictures/player_suki.webp' };
/**
 * The fallback case relies on this request failing. If a file of this name were added, that case
 * would show it in place of the fallback.
 */
const broken = { uri: '/api/pictures/nobody.webp' };

/** Asks three times at once for a file that the device does not keep yet. */
function KeptFile() {
  // Stays empty until the three requests have settled, so the first render draws nothing.
  const [paths, setPaths] = useState<(string | null)[]>([]);
  useEffect(() => {
    // The three calls go to one instance. With an instance per call, this would no longer show how
    // one service handles simultaneous requests for the same address.
    const service = new ImageCacheService(DependencyContainer.get(ServiceTypes.Logging));
    const url = `${location.origin}/api/pictures/player_hana.webp`;
    // The map starts the three calls before any result is awaited, which is what makes them
    // overlap. Promise.all then hands over the paths in call order, in a single state update.
    void Promise.all([1, 2, 3].map(() => service.getUriForUrl(url))).then(setPaths);
  }, []);
  // A null path draws nothing, so two paths and a null give two pictures. The index serves as key
  // because the paths may well be equal, all three coming from one address.
  return paths.map((path, index) => path && <Image key={index} source={{ uri: path }} style={styles.picture} />);
}

export default function Pictures() {
  return (
    <>
      <States title="Remote pictures">
        <State name="there">
          <FastImageWithFallback
            source={picture}
            fallbackSource={Images.icon_info_reward_power_up}
            style={styles.picture}
          />
        </State>
        <State name="falls back">
          <FastImageWithFallback
            source={broken}
            fallbackSource={Images.icon_info_reward_power_up}
            style={styles.picture}
          />
        </State>
        <State name="behind content">
          <FastImageBackground source={picture} style={styles.background} imageStyle={styles.round}>
            <Text style={styles.text}>Suki</Text>
          </FastImageBackground>
        </State>
      </States>
      <States title="Kept on the device, downloaded once">
        <KeptFile />
      </States>
      <States title="In the player's language">
        {[
          LocalizedImages.bonus_dl_left,
          LocalizedImages.bonus_tl_left,
          LocalizedImages.bonus_dw_left,
          LocalizedImages.bonus_tw_left,
        ].map(({ uri }) => (
          <Image key={uri} source={{ uri }} style={styles.bonus} />
        ))}
      </States>
      <View style={styles.headers}>
        <Header
          backgroundImage={Images.header_events_lrm3}
          linearGradientStartColor={editions.lrm3.hero[0]}
          linearGradientEndColor={editions.lrm3.hero[1]}
        >
          <Text style={styles.text}>Events</Text>
          <InfoButton style={styles.info} />
        </Header>
        <Header
          backgroundImage={Images.header_leaderboard_lrm3}
          linearGradientStartColor={LeaderboardColors.headerGradientStartColor}
          linearGradientEndColor={LeaderboardColors.headerGradientEndColor}
        >
          <Text style={styles.text}>Bestenliste</Text>
          <InfoButton color={semantic.reward} style={styles.info} />
        </Header>
      </View>
    </>
  );
}

/**
 * The radius for the background case sits in a style of its own, because it goes to imageStyle
 * while the size goes to style.
 */
const styles = StyleSheet.create({
  picture: { width: 72, height: 72, borderRadius: radii.cell },
  background: { width: 120, height: 72, justifyContent: 'flex-end' },
  round: { borderRadius: radii.cell },
  bonus: { width: 34, height: 34 },
  headers: { gap: 12, marginBottom: 20 },
  text: { ...Fonts.label4, paddingHorizontal: 14, paddingVertical: 6, color: NeutralColors.white },
  info: { marginLeft: 'auto', marginRight: 16 },
});
