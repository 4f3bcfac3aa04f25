import type { Routes } from '../core/routes';

/** What the app asks for around its start: its customer number for upgrades, and the picture of the next launch. */
export function launch({ get }: Routes): void {
  get('/api/sys/app/cid', ({ world }) => ({ cid: world.customer.cid }));

  get('/api/org/picture/new', ({ world }) =>
    world.reaches('2.0.0') ? { picture: '/storage/picture/launch-1.png', pictureType: 'STATICS' } : null,
  );
}
