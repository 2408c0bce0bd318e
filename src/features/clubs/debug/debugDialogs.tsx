import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DebugIdSelector } from '@/debug/controls/DebugIdSelector';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { Fonts, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';

const show = (render: () => React.ReactNode): unknown => DependencyContainer.get(ScreenStoreTypes.Dialog).show(render);

type TextsHandler = (name: string, description: string, inviteStatus: string) => unknown;

const labels = ['Name', 'Description', 'Open, Closed or Secret'] as const;

const DebugTexts = ({ title, handler }: { readonly title: string; readonly handler: TextsHandler }) => {
  const [texts, setTexts] = useState<readonly string[]>(labels.map(() => ''));
  return (
    <StandardDialog
      title={title}
      middleContent={
        <View style={styles.fields}>
          {labels.map((label, index) => (
            <TextInput
              key={label}
              accessibilityLabel={label}
              placeholder={label}
              placeholderTextColor={NeutralColors.slate}
              value={texts[index]}
              onChangeText={text => setTexts(all => all.with(index, text))}
              style={styles.field}
            />
          ))}
        </View>
      }
      buttonText="OK"
      onPress={() => handler(texts[0]!, texts[1]!, texts[2]!)}
    />
  );
};

/** Asks for a club's name, its text and who may join. */
export const showDebugTextsSelector = (handler: TextsHandler, title: string): unknown =>
  show(() => <DebugTexts title={title} handler={handler} />);

export const showDebugIdSelector = (handler: (id: number) => unknown, defaultValue: number, title: string): unknown =>
  show(() => <DebugIdSelector confirmHandler={handler} defaultValue={defaultValue} title={title} />);

export const showDebugConfirmDialog = (message: string, action?: () => unknown): unknown =>
  show(() => <StandardDialog message={message} buttonText="OK" onPress={action} />);

const styles = StyleSheet.create({
  fields: { gap: 10, alignSelf: 'stretch' },
  field: {
    ...Fonts.body,
    height: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: MainColors.cellDivider,
    borderRadius: radii.chip,
    color: NeutralColors.quillInk,
    backgroundColor: NeutralColors.white,
  },
});
