/*
 * Shows cards, selectable cells, wallets, previews and a list with fixed sample content. Nearly
 * everything is plain markup with handlers that do nothing; the exception is the pulsing button,
 * whose animation is started by an event. That event travels over the emitter from the container,
 * so the service has to be available there when the page renders. Texts are in English and German,
 * some long enough to show how a cell copes with them.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { BullletList } from '@/ui/controls/BullletList';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { Card, CardBottom, CardTop } from '@/ui/controls/cards';
import { GenericSelectableCell } from '@/ui/controls/GenericSelectableCell';
import { PreviewCellWithGradientBanner } from '@/ui/controls/PreviewCellWithGradientBanner';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { SectionDivider } from '@/ui/controls/SectionDivider';
import { Wallet } from '@/ui/controls/Wallet';
import { Fonts, MainColors, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * The wrapper's eventKey and the name emitted in the effect must be the same text, or the event
 * would not be the one that the wrapper was given.
 */
function Pulsing() {
  const eventEmitter = DependencyContainer.get(ServiceTypes.EventEmitter);
  // Emitting has to wait for an effect, since React runs the effects of children before those of
  // their parent: whatever the wrapper sets up in its own effects is in place by then. Emitted
  // during rendering, the event would come before the wrapper is mounted. It is sent again if the
  // container hands out another emitter.
  useEffect(() => eventEmitter.emit('PulsingAnimationGallery', { shouldStartAnimation: true }), [eventEmitter]);
  return (
    <PulseAnimationWrapper eventKey="PulsingAnimationGallery" pulseColor={PrimaryColors.sunflower}>
      <CapsuleButton title="Claim" style={styles.inPlace} onPress={() => {}} />
    </PulseAnimationWrapper>
  );
}

/**
 * The last cell of the list turns its divider off, as nothing follows it. Of the two wallets only
 * the coins get an onPress, which shows the control with and without one.
 */
export default function Cards() {
  return (
    <>
      <Card>
        <Text style={styles.text}>A whole card</Text>
      </Card>
      <CardTop style={styles.half}>
        <Text style={styles.text}>The upper piece</Text>
      </CardTop>
      <SectionDivider />
      <CardBottom style={styles.half}>
        <Text style={styles.text}>and the lower one</Text>
      </CardBottom>
      <States title="Selectable cells">
        <View style={styles.list}>
          <GenericSelectableCell
            image={Images.icon_soloseries}
            title="Solo ladder"
            subtitle="Ten opponents, each a little cleverer than the last"
            onPress={() => {}}
          />
          <GenericSelectableCell
            includeDivider={false}
            image={Images.icon_practicepartner}
            title="Übungspartner für zwischendurch"
            subtitle="Spiele so lange du willst, und niemand wartet auf dich"
            onPress={() => {}}
          />
        </View>
      </States>
      <States title="Wallet" background={MainColors.headerBackground}>
        <Wallet iconSource={Images.icon_coin_small} name="Coins" text="940" onPress={() => {}} />
        <Wallet iconSource={Images.icon_sc_token} name="Tokens" text="12" />
      </States>
      <States title="Previews and pulses">
        <PreviewCellWithGradientBanner
          size={104}
          preview={<Text style={styles.letter}>Q</Text>}
          onPress={() => {}}
          bannerConfig={{ text: 'Coral tiles', gradientStart: '#CF4648', gradientEnd: '#7C1730' }}
        />
        <State name="pulsing" style={styles.pulsing}>
          <Pulsing />
        </State>
      </States>
      <States title="List">
        <BullletList
          useNumberedList
          items={[
            { title: 'Play a word', message: 'Longer words earn more, bonus squares earn most.' },
            { title: 'Fill the bar', message: 'Each game counts, won or lost.' },
          ]}
        />
      </States>
    </>
  );
}

/**
 * The white background in inPlace belongs to the pulsing capsule alone.
 */
const styles = StyleSheet.create({
  text: { ...Fonts.body, color: NeutralColors.quillInk },
  half: { padding: 11 },
  list: { width: '100%' },
  pulsing: { paddingHorizontal: 24 },
  inPlace: { position: 'relative', backgroundColor: NeutralColors.white },
  letter: { ...Fonts.label5, color: NeutralColors.quillInk },
});
