/** What starting a game asks of features that may be missing: looked up whenever it is needed. */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

export const practicePartners = () => DependencyContainer.find(DomainStoreTypes.PracticePartners);
export const openPracticePartners = () => DependencyContainer.find(DomainStoreTypes.OpenPracticePartners);
export const openPracticePartnerFlows = () => DependencyContainer.find(ScreenStoreTypes.OpenPracticePartners);
export const celebribots = () => DependencyContainer.find(DomainStoreTypes.Celebribots);
export const matchOfTheDay = () => DependencyContainer.find(DomainStoreTypes.MatchOfTheDay);
