import { AppInfoService } from '@/core/build/AppInfoService';

/** What the server of conversations calls this app. */
export const clientId = (): number => Number(AppInfoService.clientId());
