/*
 * Shows a word and its meanings as a card on a news page. An effect has readWord make a word model
 * from the module, keeps that in state and only then reports the part as loaded; until there is a
 * model, nothing is drawn. The card is then given its colours along with the page's feature id and
 * the part's key.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { DictionaryWordModel } from '@/features/dictionary';
import { spacing } from '@/ui/theme/tokens';
import { CommsColors } from '../../featureColours';
import { DefinitionModuleDefaults } from '../../models/commsChannelScreenDefaults';
import type { CommsModuleProps } from '../../models/CommsModule';
import { fieldsOf, pageColour } from '../../models/fieldsOf';
import { CommsDictionaryDefinitionCell } from './CommsDictionaryDefinitionCell';
import { readWord } from './readWord';
import { shiftOf } from './shiftOf';

/** A word, and what it means. */
export const CommsDefinitionModule = observer(function CommsDefinitionModule({
  module,
  moduleLoadComplete,
}: CommsModuleProps) {
  const { displayedFeatureId } = DependencyContainer.get(ScreenStoreTypes.Comms);
  const [model, setModel] = useState<DictionaryWordModel>();
  useEffect(() => {
    // Belongs to one run of the effect. The cleanup switches it off on unmounting or when the
    // module changes, so a slow answer for a former module can neither replace the newer word nor
    // report the part as loaded.
    let isHere = true;
    void readWord(module).then(word => {
      if (!isHere) return;
      setModel(word);
      moduleLoadComplete();
    });
    return () => {
      isHere = false;
    };
  }, [module, moduleLoadComplete]);
  if (!model) return null;
  // May stand after the early return because it is not a hook; hooks have to come before it.
  const fields = fieldsOf(DefinitionModuleDefaults, module);
  // The background is tested on the module itself, since in fields a missing one has already
  // become the default. Left out, it gives the card colour of the feature; sent but unusable, it
  // goes to pageColour with transparent as the fallback. The text colours have undefined as their
  // fallback, which leaves the choice to the card.
  return (
    <View style={shiftOf(module)}>
      <CommsDictionaryDefinitionCell
        model={model}
        showFullDefinition
        lockFullDefinition
        commsScreenFeatureId={displayedFeatureId}
        definitionCommsModuleKey={module.key}
        hideOrigin={fields.hideOrigin ?? false}
        backgroundColor={
          module.backgroundColor === undefined
            ? CommsColors.definition
            : pageColour(fields.backgroundColor, DefinitionModuleDefaults.backgroundColor)
        }
        definitionTextColor={pageColour(fields.definitionTextColor, undefined)}
        exampleTextColor={pageColour(fields.exampleTextColor, undefined)}
        pronunciationTextColor={pageColour(fields.pronunciationTextColor, undefined)}
        soundButtonTextColor={pageColour(fields.soundButtonTextColor, undefined)}
        style={styles.card}
      />
    </View>
  );
});

/** It lies flat on the page. */
const styles = StyleSheet.create({
  card: { marginTop: 0, marginHorizontal: spacing.cellSide, paddingTop: 14, borderRadius: 16, boxShadow: 'none' },
});
