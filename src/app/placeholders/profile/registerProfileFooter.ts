import { OwnProfileFooter } from '@/features/profile';

export const registerProfileFooter = (): void => OwnProfileFooter.register(() => import('./UntilSettingsCome'));
