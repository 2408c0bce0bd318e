import axios from 'axios';
import { inject, ServiceTypes } from '@/core/container';
import { RequestFailure } from './RequestFailure';
import { exponentialDelay } from './RetrySettings';
import { withRetries } from './withRetries';

const kRetries = { retries: 5, delay: exponentialDelay };

/** Fetches plain documents from any address. Nothing of the app or its player goes along. */
export class HttpService {
  private readonly client = axios.create({ withXSRFToken: false });

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  /** The parsed JSON, or the text where it is none. */
  async get(url: string): Promise<unknown> {
    try {
      const response = await withRetries(() => this.client.get<unknown>(url), kRetries);
      return response.data;
    } catch (error) {
      const failure = RequestFailure.from(error, url);
      this.loggingService.error(`HttpService get ${url}`, failure);
      throw failure;
    }
  }

  /** Where an address leads after all its redirections. Fails when no server answers there. */
  async findFinalAddress(url: string): Promise<string> {
    const response = await fetch(url, { credentials: 'omit' });
    if (!response.ok) throw new Error(`Status ${response.status}`);
    return response.url;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HttpService: HttpService;
  }
}
