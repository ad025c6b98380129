import axios, {AxiosError} from 'axios';
import type {FormField} from '@/platform/form.types';
import {toFormData} from '@/platform/form';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export type Exchange = {
  method: Method;
  url: string;
  query: Record<string, unknown>;
  headers: Record<string, string>;
  body?: object;
  form?: FormField[];
  /** For a form, the longest time without progress; else the longest time until the reply. */
  timeout: number;
  onUploadProgress?: (fraction: number) => void;
  signal: AbortSignal;
};

export type Reply =
  | {kind: 'reply'; status: number; body: unknown}
  | {kind: 'timeout' | 'offline' | 'cancelled'}
  | {kind: 'broken'; message: string};

/** Aborts when `progress` has not been called for the given time. */
function watchProgress(timeout: number) {
  const controller = new AbortController();
  let timer: ReturnType<typeof setTimeout>;
  const progress = () => {
    clearTimeout(timer);
    timer = setTimeout(() => controller.abort(), timeout);
  };
  progress();
  return {signal: controller.signal, progress, stop: () => clearTimeout(timer)};
}

/** Sends one request. Never rejects: whatever happens is a kind of reply. */
export async function exchange(request: Exchange): Promise<Reply> {
  const {method, url, query, headers, body, form, timeout, onUploadProgress, signal} = request;
  const idle = form && watchProgress(timeout);
  const stop = new AbortController();
  const abort = () => stop.abort();
  signal.addEventListener('abort', abort);
  idle?.signal.addEventListener('abort', abort);
  try {
    const {status, data} = await axios.request({
      method,
      url,
      params: query,
      // Addresses with a "+" reach the service as they were typed.
      paramsSerializer: {encode: value => encodeURIComponent(value).replaceAll('%2C', ',')},
      headers,
      data: form ? await toFormData(form) : body,
      timeout: form ? 0 : timeout,
      signal: stop.signal,
      validateStatus: () => true,
      onUploadProgress: form
        ? ({loaded, total}) => {
            idle?.progress();
            if (total) onUploadProgress?.(loaded / total);
          }
        : undefined,
    });
    return {kind: 'reply', status, body: data === '' ? undefined : data};
  } catch (error) {
    if (signal.aborted) return {kind: 'cancelled'};
    const code = error instanceof AxiosError ? error.code : undefined;
    if (idle?.signal.aborted || code === AxiosError.ECONNABORTED || code === AxiosError.ETIMEDOUT)
      return {kind: 'timeout'};
    if (code === AxiosError.ERR_NETWORK) return {kind: 'offline'};
    return {kind: 'broken', message: error instanceof Error ? error.message : String(error)};
  } finally {
    idle?.stop();
    signal.removeEventListener('abort', abort);
  }
}
