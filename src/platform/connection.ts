import { nativeModule } from './nativeModule';

export type ConnectionType = 'none' | 'mobile' | 'other';

/** How the phone is connected just now. */
export const connectionType = async (): Promise<ConnectionType> =>
  nativeModule<{ type(): Promise<ConnectionType> }>('Connection').type();
