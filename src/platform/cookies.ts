import { nativeModule } from './nativeModule';

/** React Native's own. */
const network = nativeModule<{ clearCookies(done: () => void): void }>('Networking');

/** Ends the sessions of all web pages on this phone: its requests and web views share one store of cookies. */
export const clearCookies = (): Promise<void> => new Promise((done) => network.clearCookies(done));
