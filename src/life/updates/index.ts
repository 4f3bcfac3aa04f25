export { updateApp } from './nativeUpgrade';
export { appUpdateJSBundle } from './scriptBundle';
