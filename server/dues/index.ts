import { bank } from './bank';
import { dues } from './dues';
import { payPages } from './payPages';

export default [dues, payPages, bank];
