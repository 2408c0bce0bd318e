import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { EditProfileTextInputCell } from '@/features/profile-editing/later';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { Card } from '@/ui/controls/cards';
import { FormField, fieldText } from '@/ui/controls/FormField';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { InfoButton } from '@/ui/headers/InfoButton';
import { FittingText } from '@/ui/platform/FittingText';
import { DividerColors, Fonts, NeutralColors, radii } from '@/ui/theme/tokens';
import { GuildsFormPicker } from '../../controls/GuildsFormPicker';
import { GuildsIcon } from '../../controls/GuildsIcon';
import { ClubSurfaceColors } from '../../featureColours';
import type { InviteStatus } from '../../models/guildNames';
import { GuildsIconSize, GuildsUtils } from '../../models/GuildsUtils';
import '../texts/ownTexts';
import { type GuildForm, type GuildFormError, kLongestDescription, kLongestName } from './GuildForm';
import { askForIcon } from './GuildsProfileIconDialog';

interface FormProps {
  readonly form: GuildForm;
}

/** What a club shows of itself. Its name is for good. */
export const GuildsProfileForm = observer(function GuildsProfileForm({ form }: FormProps) {
  return (
    <>
      <Card style={styles.card}>
        <View style={styles.rows}>
          {form.isFounding ? (
            <NameField form={form} />
          ) : (
            <FormField label={loc('guilds_form_name')}>
              <FittingText numberOfLines={1} style={[fieldText, styles.fixed]}>
                {form.name}
              </FittingText>
            </FormField>
          )}
          <DescriptionField form={form} />
        </View>
      </Card>
      <Card style={styles.card}>
        <View style={styles.rows}>
          <TypeField form={form} />
          <CountryField form={form} />
          <IconField form={form} />
        </View>
      </Card>
    </>
  );
});

const reasonFor = (field: 'description' | 'name', error: GuildFormError | undefined) => () => ({
  isValid: error === undefined,
  errorMessage: error && loc(`guilds_create_guild_${field}_error_${error}`),
});

const NameField = observer(({ form }: FormProps) => (
  <EditProfileTextInputCell
    label={loc('guilds_form_name')}
    read={() => form.name}
    onChangeText={text => form.set('name', text)}
    validator={reasonFor('name', form.nameError)}
    maxLength={kLongestName}
    autoCapitalize="words"
    returnKeyType="next"
    end={<Explanation about="name" messages={4} />}
  />
));

/** Longer texts scroll. */
const kDescriptionLines = 3;

const DescriptionField = observer(({ form }: FormProps) => (
  <EditProfileTextInputCell
    label={loc('guilds_form_description')}
    placeholder={loc('guilds_form_description_placeholder')}
    read={() => form.description}
    onChangeText={text => form.set('description', text)}
    validator={reasonFor('description', form.descriptionError)}
    maxLength={kLongestDescription}
    multiline
    numberOfLines={kDescriptionLines}
    submitBehavior="blurAndSubmit"
    includeBottomBorder={false}
    style={styles.description}
  />
));

const TypeField = observer(({ form }: FormProps) => (
  <View style={[styles.withInfo, styles.line]}>
    <GuildsFormPicker
      placeholder={loc('guilds_create_guild_type')}
      defaultValue={form.inviteStatus}
      options={GuildsUtils.getInviteStatusListForPicker()}
      handler={status => form.set('inviteStatus', status as InviteStatus)}
      style={[styles.picker, styles.besideInfo]}
    />
    <Explanation about="type" messages={2} />
  </View>
));

const CountryField = observer(function CountryField({ form }: FormProps) {
  const language = LocUtils.getCurrentLocaleCode();
  // oxlint-disable-next-line react/exhaustive-deps -- sorting takes its time, and only another language changes it
  const options = useMemo(() => GuildsUtils.getCountriesList(), [language]);
  return (
    <GuildsFormPicker
      placeholder={loc('guilds_form_country')}
      defaultValue={form.countryCode}
      options={options}
      handler={code => form.set('countryCode', code)}
      style={[styles.picker, styles.line]}
    />
  );
});

const IconField = observer(({ form }: FormProps) => (
  <FormField label={loc('guilds_form_icon')} includeBottomBorder={false}>
    <View style={styles.icon}>
      <GuildsIcon name={form.guildIcon} size={GuildsIconSize.Medium} iconSideLength={56} />
      <StandardSecondaryButton
        buttonSize="small"
        disableUpperCasing
        onPress={() => askForIcon(form.guildIcon, icon => form.set('guildIcon', icon))}
      >
        {loc('guilds_form_icon_change')}
      </StandardSecondaryButton>
    </View>
  </FormField>
));

interface ExplanationProps {
  readonly about: 'name' | 'type';
  readonly messages: number;
}

const Explanation = ({ about, messages }: ExplanationProps) => {
  const lines = Array.from({ length: messages }, (_, index) => index + 1);
  const explain = () =>
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <StandardDialog
        title={loc(`guilds_form_info_${about}_title`)}
        middleContent={
          <View style={styles.lines}>
            {lines.map(line => (
              <FittingText key={line} adjustsFontSizeToFit={false} style={styles.explanation}>
                {`${line}. ${loc(`guilds_form_info_${about}_message${line}`)}`}
              </FittingText>
            ))}
          </View>
        }
        buttonText={loc('dialog_ok')}
      />
    ));
  return (
    <InfoButton
      accessibilityLabel={loc('guilds_form_info')}
      color={ClubSurfaceColors.link}
      onPress={explain}
      style={styles.info}
    />
  );
};

const styles = StyleSheet.create({
  card: { marginTop: 14, padding: 0 },
  /** A wrong field keeps to the card's corners. */
  rows: { borderRadius: radii.card, overflow: 'hidden' },
  fixed: { color: NeutralColors.slate },
  description: { textAlignVertical: 'top' },
  withInfo: { flexDirection: 'row', alignItems: 'center' },
  /** Within the card it needs no edge of its own. */
  picker: { borderRadius: 0, boxShadow: 'none', backgroundColor: 'transparent' },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: DividerColors.grey },
  besideInfo: { flex: 1 },
  icon: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 6 },
  info: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  lines: { gap: 10, alignSelf: 'stretch', paddingHorizontal: 28 },
  explanation: { ...Fonts.body, color: NeutralColors.quillInk },
});
