/** The kit, for pages that take several of its parts. */
export { Window, WindowLevel } from './LGWidget/Window';
export { Toast } from './LGWidget/Toast';
export { Action } from './popups/Action';
export { CacheableImage } from './LGWidget/CacheableImage';
export { TagView as Tag } from './text/TagView';
export { Label } from './text/Label';
export { FileCache } from '../service/files/FileCache';
export { KeyboardFix } from './fields/KeyboardFix';
