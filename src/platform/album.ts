import { nativeModule } from './nativeModule';

const native = nativeModule<{ savePicture(address: string): Promise<void> }>('Album');

/** Adds a copy of a picture file to the phone's album. Fails with `code` "noLibraryAccess" when the user forbids it. */
export const saveToAlbum = async (address: string): Promise<void> => native.savePicture(address);
