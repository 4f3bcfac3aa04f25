/** Plays a live stream inside a page. */
export { default as LivePlayer } from './LivePlayerViewNativeComponent';
