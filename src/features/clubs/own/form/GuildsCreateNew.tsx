/*
 * Lets a player found a club. One GuildForm, made when the screen mounts, holds what has been
 * typed, the errors and the busy flag, and the fields, the button and the functions below share
 * it. A press runs `found`, which checks the name, then the coins, and only then saves through
 * `create`. A failure either lands at a field of the form or may open a dialog.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { Wallet } from '@/ui/controls/Wallet';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ClubNeutralColors, NeutralColors, spacing } from '@/ui/theme/tokens';
import { ClubButton } from '../../controls/ClubButton';
import { ClubSurfaceColors } from '../../featureColours';
import { GuildsUtils } from '../../models/GuildsUtils';
import '../texts/ownTexts';
import { GuildForm } from './GuildForm';
import { GuildsProfileForm } from './GuildsProfileForm';

/** The name of this place, for the store that opens when coins run out. */
const kGuildsCreateNew = 'GuildsCreateNew';

/** Where players found a club of their own. */
export default observer(function GuildsCreateNew() {
  const [form] = useState(() => new GuildForm());
  const page = useRef<ScrollViewInstance>(null);
  useMountEffect(() => void suggestCountry(form));
  const press = async () => {
    await found(form);
    // The errors are known only after `found` has settled, be it from the check of the name or
    // from the server's answer, so the scrolling has to wait for it.
    if (form.isWrong) page.current?.scrollTo({ y: 0 });
  };
  return (
    <ScrollView
      ref={page}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      style={styles.screen}
      contentContainerStyle={styles.content}
    >
      <Coins />
      <GuildsProfileForm form={form} />
      <View style={styles.button}>
        <CreateButton form={form} onPress={press} />
      </View>
    </ScrollView>
  );
});

const Coins = observer(function Coins() {
  const { coinBalance } = DependencyContainer.get(DomainStoreTypes.Economy);
  return (
    <Wallet
      disabled
      isPlain
      name={loc('guilds_form_wallet')}
      text={numberText(coinBalance)}
      iconSource={Images.icon_coin_small}
      style={styles.wallet}
      textStyle={styles.balance}
    />
  );
});

/**
 * Zero where there is no package; the button then shows its title without a price.
 */
const priceOf = (): number =>
  DependencyContainer.get(DomainStoreTypes.Guilds).createGuildCoinDeductionPackage?.coin_cost ?? 0;

interface CreateButtonProps {
  readonly form: GuildForm;
  readonly onPress: () => unknown;
}

const CreateButton = observer(function CreateButton({ form, onPress }: CreateButtonProps) {
  const price = priceOf();
  const title = loc('guilds_create_guild_create');
  return (
    <ClubButton title={title} isBusy={form.isSaving} onPress={onPress}>
      {price > 0 ? <PriceLabel text={title} price={price} /> : title}
    </ClubButton>
  );
});

/** The player's own, unless they have been quicker. */
async function suggestCountry(form: GuildForm): Promise<void> {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  await userStore.whenLoggedInUser;
  const { profile, vantrel_account_id: accountId } = userStore.currentUser;
  // A failed request is swallowed here. If the profile is still absent afterwards, the country
  // falls back to the international code below.
  if (!profile) await userStore.fetchUserProfiles([accountId], true).catch(() => []);
  if (form.countryCode !== undefined) return;
  const code = userStore.loggedInUser?.profile?.location.countryCode;
  // An empty code counts as unknown, too: `||` turns '' into the international code, where `??`
  // would keep it.
  form.set('countryCode', code || GuildsUtils.kInternationalCountryCode);
}

async function found(form: GuildForm): Promise<void> {
  if (!form.checkName()) return;
  // With a price of 500, a balance of 500 is enough. With 499 nothing is sent to the server: the
  // store is asked to offer coins, and the player has to press the button again afterwards.
  if (priceOf() > DependencyContainer.get(DomainStoreTypes.Economy).coinBalance) {
    const store = DependencyContainer.find(ScreenStoreTypes.Store);
    return void store?.showCoinsFor({ coin_cost: priceOf() }, kGuildsCreateNew);
  }
  await form.save(() => create(form));
}

async function create(form: GuildForm): Promise<void> {
  const guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  // Taken before the request, so that a late failure can be held against the player who made it.
  const isSamePlayer = samePlayer();
  // The country is still undefined if the press comes before `suggestCountry` has finished; the
  // club then counts as international.
  const { countryCode = GuildsUtils.kInternationalCountryCode, description, guildIcon, inviteStatus, name } = form;
  try {
    await guildsStore.createGuild(name, description, inviteStatus, guildIcon, countryCode);
  } catch (error) {
    // This has to run before the checks below, because it also tracks the error's code, whoever is
    // signed in by now. No dialog follows if the reason already stands at a field, if the player
    // has changed, or if the player has a club after all.
    const isHandled = form.takeRefusal(error);
    if (isHandled || !isSamePlayer() || guildsStore.hasCurrentGuild) return;
    void showErrorDialog({
      errorObject: error,
      debugMessage: `Error creating guild with name: ${name} description: ${description} inviteStatus: ${inviteStatus}`,
      loggingTag: 'GuildCreateNew onCreatePress',
    });
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ClubNeutralColors.bg },
  content: { paddingHorizontal: spacing.listSide, paddingTop: 12, paddingBottom: 44 },
  wallet: {
    alignSelf: 'flex-end',
    width: undefined,
    minWidth: 90,
    height: 28,
    backgroundColor: ClubSurfaceColors.wallet,
  },
  balance: { paddingHorizontal: 10, fontSize: 16, color: NeutralColors.white },
  button: { alignItems: 'center', marginTop: 22 },
});
