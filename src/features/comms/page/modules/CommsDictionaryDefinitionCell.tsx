/*
 * Adapts the dictionary feature's definition cell to a news page: the audio button is hidden
 * outside English locales, and a press on it is counted under the screen's and module's keys. Both
 * settings come after the spread props, so a caller's own values for them are overridden.
 */
import { observer } from 'mobx-react-lite';
import { LocUtils } from '@/core/text/LocUtils';
import { DictionaryDefinitionCell, type DictionaryDefinitionCellProps } from '@/features/dictionary';
import { CommsChannelTaxonomy } from '../CommsChannelTaxonomy';

interface CommsDictionaryDefinitionCellProps extends DictionaryDefinitionCellProps {
  commsScreenFeatureId: string;
  definitionCommsModuleKey: string;
}

/** The dictionary's card. Its recordings are English. */
export const CommsDictionaryDefinitionCell = observer(
  ({ commsScreenFeatureId, definitionCommsModuleKey, ...props }: CommsDictionaryDefinitionCellProps) => (
    <DictionaryDefinitionCell
      {...props}
      hideAudioButton={!LocUtils.isEnglishLocale()}
      onSoundPressed={() =>
        CommsChannelTaxonomy.commsDefinitionSoundButtonPressed(commsScreenFeatureId, definitionCommsModuleKey)
      }
    />
  ),
);
