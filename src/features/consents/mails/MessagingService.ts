/*
 * Sends the three requests about mails through the Pyxo service: whether consent has to be asked
 * for, which opt-outs an account has, and a new value for one of them. Each method returns the
 * body of the response, or undefined when there is no response. A rejection passes through to the
 * caller, and `EmailOptInStore` turns it into a plain answer.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { requestPath } from '@/net/request/requestPath';
import type { IEmailOptOutStatus } from './IEmailOptOutStatus';

/**
 * The fields of the answers are optional because nothing here checks what arrives; callers have to
 * test for gaps.
 */
type Consent = { readonly data?: { readonly ask_consent?: boolean } };
type OptOuts = {
  readonly data?: {
    readonly apps?: readonly { readonly app_id: string | number; readonly opt_out: IEmailOptOutStatus }[];
  };
};
type Saved = { readonly status_code?: number | string };

const kService = 'messaging';

/** The maker's service that writes to players. Failures reach the caller; without an answer there is nothing. */
export interface IMessageService {
  getConsent(email: string): Promise<Consent | undefined>;
  getEmailOptoutsSetting(accountId: string): Promise<OptOuts | undefined>;
  setEmailOptoutsSetting(accountId: string, value: IEmailOptOutStatus): Promise<Saved | undefined>;
}

export class MessagingService implements IMessageService {
  /**
   * Another Pyxo service can be passed in; otherwise the bound one is looked up at construction.
   */
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /** The address travels in the body alone: paths and queries end up in logs. */
  async getConsent(email: string): Promise<Consent | undefined> {
    const response = await this.pyxoService.post<Consent>({
      service: kService,
      method: 'consent',
      data: { email },
      retryPolicy: RetryPolicy.Once,
    });
    return response ? response.data : undefined;
  }

  async getEmailOptoutsSetting(accountId: string): Promise<OptOuts | undefined> {
    const response = await this.pyxoService.get<OptOuts>({
      service: kService,
      method: requestPath`accounts/${accountId}/email_opt_outs`,
      retryPolicy: RetryPolicy.Once,
    });
    return response ? response.data : undefined;
  }

  /**
   * Writes the setting of the running app alone, while `getEmailOptoutsSetting` reads a list that
   * may hold several apps.
   */
  async setEmailOptoutsSetting(accountId: string, value: IEmailOptOutStatus): Promise<Saved | undefined> {
    const response = await this.pyxoService.put<Saved>({
      service: kService,
      method: requestPath`accounts/${accountId}/email_opt_outs`,
      data: { app_id: AppInfoService.appId(), opt_out: value },
      retryPolicy: RetryPolicy.Once,
    });
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MessagingService: IMessageService;
  }
}
