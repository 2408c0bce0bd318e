/*
 * Announces that a collection is new or ends soon, with its logo, its prize, some of its things
 * and the time left. endingSoon chooses the subtitle and the instruction, and goes along with each
 * tracking event. The view is reported on mount; the button reports a click, returns to the root
 * screen and then opens the collection.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { CollectionLogoWithBanner } from '../cards/CollectionLogoWithBanner';
import { CollectionColors } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';
import { CollectionsTaxonomy } from '../taxonomy/CollectionsTaxonomy';
import '../texts/collectionTexts';
import { CollectionItemPreviewRow } from './CollectionItemPreviewRow';

interface CollectionReminderDialogProps {
  collection: CollectionModel;
  /** Otherwise it is new. */
  endingSoon: boolean;
}

/** A collection has begun, or is about to end. */
export const CollectionReminderDialog = observer(function CollectionReminderDialog({
  collection,
  endingSoon,
}: CollectionReminderDialogProps) {
  const screens = DependencyContainer.get(ScreenStoreTypes.Collections);
  // It does not tick.
  const [timeRemaining] = useState(collection.timeRemainingInMillis);
  // The view and the click both carry endingSoon, so the two kinds of reminder can be told apart.
  const track = (kingdom: string) =>
    CollectionsTaxonomy.trackCollectionReminderOverlayInteraction(collection.id, kingdom, endingSoon);
  // Reported from an effect, since an observer may render many times during one showing.
  useMountEffect(() => track(Taxonomy.view));
  const goThere = () => {
    track(Taxonomy.click);
    // Must come before displayCollection: in the other order, going to the root could leave the
    // collection just opened.
    DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
    void screens.displayCollection(collection);
  };
  // The prize is drawn on its own at 120, if there is one, so the row below it keeps the layout
  // without a prize. Only the instruction for a new collection has the name put in.
  return (
    <StandardOverlay
      logoContent={<CollectionLogoWithBanner collection={collection} />}
      subtitle={loc(
        endingSoon ? 'collection_dialog_reminder_ending_soon_subtitle' : 'collection_dialog_reminder_new_subtitle',
      )}
      middleContent={
        <View style={styles.middle}>
          <CountdownClock
            title={loc('collection_dialog_reminder_subtext')}
            timeRemaining={timeRemaining}
            style={styles.pill}
            imageStyle={styles.clock}
            textStyle={styles.time}
          />
          {collection.capstone && screens.collectionItemPreview(collection.capstone, 120)}
          <CollectionItemPreviewRow collectionModel={collection} />
          <FittingText numberOfLines={2} minimumFontScale={0.7} style={styles.instruction}>
            {endingSoon
              ? loc('collection_dialog_reminder_ending_soon_instruction')
              : sprintf(loc('collection_dialog_reminder_new_instruction'), collection.localizedCollectionName)}
          </FittingText>
        </View>
      }
      buttonText={loc('collection_dialog_reminder_button')}
      onPress={goThere}
    />
  );
});

/**
 * The pill's radius of 14 is half its height of 28, which makes its ends half circles; change the
 * two together.
 */
const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 18, width: '100%' },
  pill: { height: 28, paddingHorizontal: 12, borderRadius: 14, backgroundColor: CollectionColors.pill },
  clock: { width: 14, height: 14, marginRight: 3, tintColor: NeutralColors.white },
  time: { fontFamily: FontNames.museo500, fontSize: 15, color: NeutralColors.white },
  instruction: { ...Fonts.label2, paddingHorizontal: 30, color: NeutralColors.white, textAlign: 'center' },
});
