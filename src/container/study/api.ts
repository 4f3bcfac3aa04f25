import { request, segment } from '~/core/request/request';

/** Tells the server that the user studies an e-book or a series; nobody waits for it. */
export const markStudied = (id: string): void =>
  void request(`/api/cms/content1/${segment(id)}/study`, { method: 'POST', changes: 'study' }).catch(() => {});
