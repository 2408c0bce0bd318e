/*
 * Turns the order of sections that the store gives into the list of sections with their
 * challenges. Data runs from the store's challenges, or the mock ones, through the lookups by type
 * into `sections`, which walks `sectionNamesInOrder` and drops what is neither filled nor
 * permanent. Experiment, season and club decide which sections are enabled. The results are
 * derived on reading and nothing is stored here, so no call has to come before another.
 */
import { compareStructural, computed } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { PersonalChallengeModel, type PersonalDailyGoalChallengeModel } from '@/features/challenges';
import { kPersonalGoalsMock } from '../mock/PersonalGoalsMockStore';
import { PersonalGoalsSection } from '../models/PersonalGoalsSection';
import { type PersonalGoalsSectionData, PersonalGoalsSectionUIState } from '../models/PersonalGoalsSectionData';
import { findClubGoals, findSeason } from '../neighbours';

const { DailyGoals, EventChallenge, ExtWeeklyChallenge, GuildsSharedGoals, PremiumDailyGoals, WeeklyChallenge } =
  PersonalGoalsSection;

/** In the order of the list, where the native part knows no other. Club goals are no challenge of the player's. */
const sectionToChallengeTypes = new Map<PersonalGoalsSection, readonly ChallengeType[]>([
  [DailyGoals, [ChallengeType.PersonalDailyGoal]],
  [PremiumDailyGoals, [ChallengeType.PersonalPremiumDailyGoal]],
  [WeeklyChallenge, [ChallengeType.PersonalWeeklyChallenge]],
  [ExtWeeklyChallenge, [ChallengeType.PersonalExtWeeklyChallenge]],
  [EventChallenge, [ChallengeType.PersonalSoloChallenge]],
  [PersonalGoalsSection.SeasonalChallenge, [ChallengeType.PersonalSeasonalChallenge]],
  [PersonalGoalsSection.WeekendChallenge, [ChallengeType.PersonalWeekendChallenge]],
]);

/**
 * The same table read backwards. Each type stands under one section only; if a type were listed
 * under two, the later section would win here.
 */
const challengeToSectionType: ReadonlyMap<ChallengeType, PersonalGoalsSection> = new Map(
  [...sectionToChallengeTypes].flatMap(([section, types]) => types.map(type => [type, section])),
);

const sectionOf = (
  key: PersonalGoalsSection,
  data: PersonalGoalsSectionData['data'],
  uiState: PersonalGoalsSectionUIState = PersonalGoalsSectionUIState.Show,
): PersonalGoalsSectionData => ({ key, data, uiState });

/** Challenges stay the same objects: a list that has not changed is not drawn again. */
const areSameSections = (some: Sections, others: Sections): boolean =>
  some.length === others.length &&
  some.every(({ key, data }, index) => {
    // The lengths were compared first, so an entry exists at every index.
    const other = others[index]!;
    // Compares by identity, so a change inside a challenge does not make the list a new one.
    // `uiState` is left out, which is enough while `sections` builds every entry with the default
    // `Show`.
    const isSame = data.length === other.data.length && data.every((entry, place) => entry === other.data[place]);
    return key === other.key && isSame;
  });

/** Which goals the list shows, and in which order. */
export class GoalSections {
  /** Stands for the goals that a club has together. */
  private readonly clubGoals = new PersonalChallengeModel();

  constructor(
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly mockStore = inject(kPersonalGoalsMock),
  ) {}

  /**
   * Every lookup of challenges in this class goes through here, so switching on the mock list
   * replaces them all at once.
   */
  private get challenges(): Challenges {
    const { isMockGoalsListEnabled, mockChallenges } = this.mockStore;
    return isMockGoalsListEnabled ? mockChallenges : this.personalGoalsStore.personalChallenges;
  }

  // The order

  @computed({ equals: compareStructural }) get sectionNamesInOrder(): readonly PersonalGoalsSection[] {
    // `filter` returns a new array, so the `splice` below leaves the store's own order untouched.
    const names = this.personalGoalsStore.sectionIndexOrder.filter(this.isPersonalGoalsSectionEnabled);
    for (const section of sectionToChallengeTypes.keys()) {
      if (names.includes(section) || !this.isPersonalGoalsSectionEnabled(section)) continue;
      // The second weekly chain belongs right behind the first. With Daily, Weekly, Event the
      // index is 1, so it goes in at 2, before Event. The map lists the weekly section earlier, so
      // that one is already in `names` by now. Other sections get -1 and go to the end.
      const weekly = section === ExtWeeklyChallenge ? names.indexOf(WeeklyChallenge) : -1;
      names.splice(weekly < 0 ? names.length : weekly + 1, 0, section);
    }
    const isPremiumFirst = this.isPremiumGoalsSectionDynamicallyOrdered && names.includes(PremiumDailyGoals);
    return isPremiumFirst ? [PremiumDailyGoals, ...names.filter(name => name !== PremiumDailyGoals)] : names;
  }

  /**
   * While the sections compare as equal, observers keep the former array and are not told.
   */
  @computed({ equals: areSameSections }) get sections(): Sections {
    return this.sectionNamesInOrder.flatMap(section => {
      // The club's section has no types in the map. When this condition fails, it finds no
      // challenges below, is not permanent either, and drops out.
      if (section === GuildsSharedGoals && findClubGoals()?.shouldShowSharedGoalSection) {
        // The same placeholder object each time, so the comparison by identity holds.
        return sectionOf(section, [this.clubGoals]);
      }
      const challenges = this.getActiveChallengesForSection(section);
      if (challenges.length > 0) return sectionOf(section, challenges);
      // A `null` entry keeps an empty permanent section in the list, so readers of `data` must
      // expect it. The empty array makes `flatMap` leave the section out.
      return this.isPermanentSection(section) ? sectionOf(section, [null]) : [];
    });
  }

  // What belongs where

  readonly challengeToSectionType = challengeToSectionType;

  /**
   * Daily and premium goals give one challenge at most, the first active one; other sections give
   * all their active ones.
   */
  readonly getActiveChallengesForSection = (section: PersonalGoalsSection): Challenges => {
    if (section === DailyGoals) return this.activeDailyGoalChallenge ? [this.activeDailyGoalChallenge] : [];
    if (section === PremiumDailyGoals) {
      const challenge = this.activePersonalChallenge(ChallengeType.PersonalPremiumDailyGoal);
      return challenge ? [challenge] : [];
    }
    return this.challenges.filter(challenge => this.isChallengeInSection(challenge, section) && challenge.isActive);
  };

  readonly isChallengeInSection = ({ type }: PersonalChallengeModel, section: PersonalGoalsSection): boolean =>
    sectionToChallengeTypes.get(section)?.includes(type) ?? false;

  /** The section shows even while no goal runs there. */
  readonly isPermanentSection = (section: PersonalGoalsSection): boolean =>
    section === PremiumDailyGoals
      ? this.arePremiumGoalsEnabled && findSeason()?.hasVIPForCurrentSeason === true
      : [DailyGoals, WeeklyChallenge, EventChallenge].some(permanent => permanent === section);

  /**
   * An arrow function, because it is handed to `filter` without its object and still needs `this`.
   */
  readonly isPersonalGoalsSectionEnabled = (section: PersonalGoalsSection): boolean => {
    if (section === GuildsSharedGoals) return findClubGoals()?.isEnabled === true;
    return section !== PremiumDailyGoals || this.arePremiumGoalsEnabled;
  };

  /** The one that begins first. */
  readonly getNextUpcomingChallenge = (section: PersonalGoalsSection): PersonalChallengeModel | null =>
    this.challenges
      .filter(challenge => this.isChallengeInSection(challenge, section) && challenge.isUpcoming)
      .reduce<PersonalChallengeModel | null>(
        (first, challenge) => (first && first.startTime <= challenge.startTime ? first : challenge),
        null,
      );

  @computed get activeDailyGoalChallenge(): PersonalDailyGoalChallengeModel | null {
    return this.activePersonalChallenge(ChallengeType.PersonalDailyGoal) as PersonalDailyGoalChallengeModel | null;
  }

  readonly activePersonalChallenge = (type: ChallengeType): PersonalChallengeModel | null =>
    this.challenges.find(challenge => challenge.type === type && challenge.isActive) ?? null;

  /**
   * `null` means that no challenge of the type is active, while an empty list means an active one
   * without goals.
   */
  readonly activePersonalChallengeGoals = (type: ChallengeType): PersonalChallengeModel['progress'] | null =>
    this.activePersonalChallenge(type)?.progress ?? null;

  // Goals of the season's VIP side

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.PersonalGoalList);
  }
  /** Locked ones lead to an offer: without one there are none. */
  get arePremiumGoalsEnabled(): boolean {
    const season = findSeason();
    if (!season?.runningSeason || !this.experiment.getVariable('premium_goals')) return false;
    // Packages matter only to players without VIP.
    return season.hasVIPForCurrentSeason || season.hasValidPremiumPackages(true);
  }
  get isPremiumGoalsSectionDynamicallyOrdered(): boolean {
    return this.experiment.getVariable('premium_goals_first');
  }
  get isPremiumGoalsMysteryEnabled(): boolean {
    return this.experiment.getVariable('premium_goals_hidden');
  }
  get arePremiumGoalsVisible(): boolean {
    if (!this.arePremiumGoalsEnabled || !this.sections.some(({ key }) => key === PremiumDailyGoals)) return false;
    const goals = this.activePersonalChallengeGoals(ChallengeType.PersonalPremiumDailyGoal);
    // An active challenge with no goals counts as visible only where the section is permanent,
    // which takes VIP.
    return (goals !== null && goals.length > 0) || this.isPermanentSection(PremiumDailyGoals);
  }
}

type Sections = readonly PersonalGoalsSectionData[];
type Challenges = readonly PersonalChallengeModel[];
