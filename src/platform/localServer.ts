import settings from 'build-settings';

/** Settings write {local} for the development server on this machine. */
export const localServer = (): string => settings.localServer;
