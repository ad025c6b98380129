import {countryIsChinaMainland} from '@/constants/countries';
import {STORAGE_HOME_AGREEMENT_AND_POLICY} from '@/constants/storageKeys';
import {storage} from '@/utils/storage';

/**
 * Whether the parent still has to accept the agreement. Only mainland China asks for it before anything is collected;
 * `force` asks in every region.
 */
export const checkAgreementAndPolicyVisible = (force: boolean = false) =>
  (force || countryIsChinaMainland()) && storage.load(STORAGE_HOME_AGREEMENT_AND_POLICY) === undefined;
