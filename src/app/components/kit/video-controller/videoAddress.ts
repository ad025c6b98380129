import {getRootUrl, getUrlSymbol} from '@/utils/urls';

/** The storage service's picture of a video, taken a moment after its start. */
export const coverOf = (uri: string) => `${getRootUrl(uri)}?x-oss-process=video/snapshot,t_280,f_jpg,w_0,h_0,ar_auto`;

/**
 * The address that loads a failed video afresh. A signed address ends with its signature, which the time must not run
 * into.
 */
export const retryAddress = (failed: string, uri: string, now: number) => `${failed}${getUrlSymbol(uri)}${now}`;
