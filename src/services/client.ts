import axios from 'axios';
import { envConfig } from './environment';

declare module 'axios' {
  interface AxiosRequestConfig<D> {
    /** The request carries the viewer's access token, and is sent again when a new one was needed. */
    authenticated?: boolean;
    /** The HTTP statuses after which the request was sent once more. */
    sentAgainAfter?: number[];
  }
}

/** The one client for all services. It takes any HTTP status: what a failure is, `requests.ts` says. */
export const httpClient = axios.create({
  baseURL: envConfig.baseUrl,
  timeout: 15_000,
  validateStatus: () => true,
});
