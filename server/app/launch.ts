import type { SplashRecord } from '../../src/life/splash';
import type { Routes } from '../core/routes';

/** What the app asks for around its start: the picture of the next launch. */
export function launch({ get }: Routes): void {
  get<SplashRecord | null>('/api/org/picture/new', ({ world }) =>
    world.reaches('2.0.0') ? { picture: '/storage/picture/launch-1.png', pictureType: 'STATICS' } : null,
  );
}
