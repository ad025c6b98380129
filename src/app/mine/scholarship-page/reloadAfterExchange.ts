import {scholarshipModel} from '@/models/scholarship/scholarshipModel';

/** Reads what an exchange has changed. */
export function reloadAfterExchange() {
  scholarshipModel.getScholarship();
  scholarshipModel.getScholarshipExchanges();
}
