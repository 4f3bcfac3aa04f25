/*
 * Asks the host's `Location` module; `async` turns a throw over a missing module into a rejection.
 */
import type { CurrentPosition } from './location.types';
import { nativeModule } from './nativeModule';

const native = nativeModule<{ getCurrentPosition: CurrentPosition }>('Location');

export const currentPosition: CurrentPosition = async () => native.getCurrentPosition();
