/*
 * Writes text through the host module Clipboard; an error thrown there rejects the promise.
 */
import type { Clipboard } from './clipboard.types';
import { nativeModule } from './nativeModule';

const native = nativeModule<{ setString(text: string): void }>('Clipboard');

export const clipboard: Clipboard = { setText: async (text) => native.setString(text) };
