import { host } from '~/platform/host';
import type { SummaryRow } from './api';

/** Opens a summary in the host's own editor, which loads it by its id; without one it begins a new summary. */
export const openEditor = (row?: Pick<SummaryRow, 'id' | 'theme'>): void =>
  host.RTModule.RNOpenLearnEdit(JSON.stringify(row ? { data: row, type: 'show' } : { data: '', type: 'add' }));
