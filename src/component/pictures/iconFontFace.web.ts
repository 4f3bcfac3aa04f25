/*
 * Makes the icomoon font known to the browser, once, when the module is imported.
 */
import font from '../../../assets/fonts/icomoon.ttf';

const address = typeof font === 'string' ? font : (font as { uri: string }).uri;
const face = document.createElement('style');
face.textContent = `@font-face{font-family:icomoon;src:url(${address})}`;
document.head.append(face);
