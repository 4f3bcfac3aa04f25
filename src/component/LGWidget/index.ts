/** The kit, for pages that take several of its parts. */
export { FileCache } from '~/service/files/FileCache';
export { KeyboardFix } from '../fields/KeyboardFix';
export { Action } from '../popups/Action';
export { Label } from '../text/Label';
export { TagView as Tag } from '../text/TagView';
export { CacheableImage } from './CacheableImage';
export { Toast } from './Toast';
export { Window, WindowLevel } from './Window';
