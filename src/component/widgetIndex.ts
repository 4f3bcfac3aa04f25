/** The kit, for pages that take several of its parts. */
export { Window, WindowLevel } from './LGWidget/Window';
export { Toast } from './LGWidget/Toast';
export { Action } from './Action';
export { CacheableImage } from './LGWidget/CacheableImage';
export { TagView as Tag } from './TagView';
export { Label } from './Label';
export { FileCache } from './FileCache';
export { KeyboardFix } from './KeyboardFix';
