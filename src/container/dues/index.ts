/*
 * Loading this module registers the dues pages and the modal with the navigation, and the
 * declaration below adds their parameters to the shared Routes type. The names in both places must
 * agree, because other modules pass them as strings, as the record lists do with their detail
 * page.
 */
import { page } from '~/component/lazyPage';
import { defineArea } from '~/navigation/defineArea';
import type { NoParams } from '~/navigation/routes';
import type { DuesPaymentRecord, SubstitutePerson } from './api';

/**
 * For the page that renders a NavBar itself.
 */
const ownBar = { header: null } as const;

defineArea('dues', {
  pages: {
    MyPartyMembershipDues: page(() => require('./pages/MyPartyMembershipDues'), ownBar),
    PaymentRecords: page(() => require('./pages/PaymentRecords'), '交费记录'),
    V19PaymentRecords: page(() => require('./pages/V19PaymentRecords'), '交费记录'),
    PaymentDetail: page(() => require('./pages/PaymentDetail'), '交费详情'),
    V19PaymentDetail: page(() => require('./pages/V19PaymentDetail'), '交费详情'),
  },
  modals: {
    SelectSubstitutePerson: page(() => require('./pages/SelectSubstitutePerson')),
  },
});

declare module '~/navigation/routes' {
  interface Routes {
    MyPartyMembershipDues: { title?: string };
    PaymentRecords: NoParams;
    V19PaymentRecords: NoParams;
    /**
     * Partial, so a detail page must cope with fields that are absent.
     */
    PaymentDetail: Partial<DuesPaymentRecord>;
    V19PaymentDetail: Partial<DuesPaymentRecord>;
    SelectSubstitutePerson: { onSelected?: (person: SubstitutePerson) => void };
  }
}
