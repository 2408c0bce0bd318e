/*
 * Announces a new sequence of ladders in the inbox. `due` compares the current sequence with the
 * id that was announced last. `sendNewLadderInboxMessage` picks the texts by the kind of ladder,
 * pushes them with a link to the ladder and then stores the id, which makes `due` null again.
 * Texts travel as keys, not as translated words.
 */
import { action } from 'mobx';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import type { KeyedText } from './KeyedText';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** What the inbox says of new ladders. */
interface InboxMessageData {
  readonly idPrefix: string;
  readonly title: KeyedText;
  readonly message: KeyedText;
  readonly ctaText: KeyedText;
  /** The name of a picture of the inbox. */
  readonly thumbnail?: string;
}

const ctaText = { locStringKey: 'lrm3_solo_series_button_play' };

/**
 * Typed over all of `SoloChallengeMultiType`, so a kind without an entry does not compile. The
 * prefix is joined with the sequence's id, as in `NewSoloChallenge6000`.
 */
const messages: Readonly<Record<SoloChallengeMultiType, (sequence: SoloChallengeSequence) => InboxMessageData>> = {
  [SoloChallengeMultiType.MAIN]: ({ eventNames }) => ({
    idPrefix: 'NewSoloChallenge',
    title: {
      locStringKey: 'inbox_feature_solochallenge_title',
      args: [eventNames ?? { locStringKey: 'lrm3_solo_series' }],
    },
    message: { locStringKey: 'inbox_feature_solochallenge_message' },
    ctaText,
  }),
  [SoloChallengeMultiType.FLASH]: () => ({
    idPrefix: 'FlashSoloChallenge',
    title: { locStringKey: 'inbox_feature_flash_solochallenge_title' },
    message: { locStringKey: 'inbox_feature_flash_solochallenge_message' },
    ctaText,
    thumbnail: 'flash_sc_thumbnail',
  }),
};

/** Leaves a message in the inbox for each new sequence of ladders, once there is an inbox. */
export class NewLadderMessage {
  constructor(private readonly series: SoloChallengeUIStore) {}

  /** Observable. */
  get due(): SoloChallengeSequence | null {
    const { progress, soloChallengeStore } = this.series;
    const { currentChallengeSequence: sequence } = soloChallengeStore;
    const isOpen = DependencyContainer.find(DomainStoreTypes.Inbox)?.enabled ?? false;
    // Without a current sequence the comparison holds too, as `undefined` differs from a stored
    // number, and the result is the empty sequence itself.
    return isOpen && sequence?.challengeModel.id !== progress.announcedSequenceId ? sequence : null;
  }

  /** The same one again takes the place of the first. */
  readonly sendNewLadderInboxMessage = action((sequence = this.due): void => {
    const inboxStore = DependencyContainer.find(DomainStoreTypes.Inbox);
    if (!inboxStore?.enabled || !sequence) return;
    const { multiSoloChallengeType } = this.series.soloChallengeStore;
    // `idPrefix` and `thumbnail` are taken out, so that `texts` holds just the fields that the
    // message takes over unchanged.
    const { idPrefix, thumbnail, ...texts } = messages[multiSoloChallengeType](sequence);
    const { ended_at, id } = sequence.challengeModel;
    // The background shows the last bot of the first ladder: with 9 goals, the one at index 8.
    const [ladder] = sequence.soloChallenges;
    inboxStore.pushToInbox({
      ...texts,
      id: `${idPrefix}${id}`,
      ctaDeeplink: this.link,
      backgroundImageUrl: { en: this.series.getSoloBotImageUrl((ladder?.numberOfGoals ?? 0) - 1, ladder) },
      ...(thumbnail && { localImageKey: { en: thumbnail } }),
      startTimestamp: TimeUtils.serverTime,
      endTimestamp: Date.parse(ended_at),
      showExpiry: true,
    });
    // Stored after the push, so that a push that throws leaves the sequence due.
    this.series.progress.announcedSequenceId = id;
  });

  /**
   * The configured domain has to come without a query, because the `?` is added here.
   */
  private get link(): string {
    const domain = DependencyContainer.get(DomainStoreTypes.Config).getString('DeeplinkDomain');
    const target = `qv_action=${DeepLinkAction.Navigate}&qv_screen=${DeepLinkScreen.SoloChallengeLadder}`;
    const { multiSoloChallengeType } = this.series.soloChallengeStore;
    const way = `qv_disable_dismiss=true&qv_present_modal=true&qv_solo_challenge_type=${multiSoloChallengeType}`;
    return `${domain}?${target}&${way}`;
  }
}
