import { AppState } from 'react-native';
import { signOutLoses } from '../component/fields/useLeaveQuestion';
import { Toast } from '../component/LGWidget/Toast';
import { ask } from '../component/popups/ask';
import { isSubmitting } from '../component/sent';
import { store } from '../store/store';

/** The login with which the user has stayed, to copy what he has typed. */
let kept: string | null = null;
let isAsked = false;

/** The server no longer knows the login. Where a page would lose something, the user decides when he is signed out. */
export function loginExpired(signOut: () => void): void {
  const { token } = store.getState();
  if (!signOutLoses()) {
    Toast.fail('登录过期，请重新登录', 1);
    return signOut();
  }
  // What the app asks for by itself doesn't ask him again. In the background a dialog may be lost: the next reply asks.
  if (isAsked || (kept === token && !isSubmitting()) || AppState.currentState === 'background') return undefined;
  const answered = (act?: () => void) => () => {
    isAsked = false;
    act?.();
  };
  const leave = () => {
    Toast.leave(); // what it waits for never comes once the login has ended
    signOut();
  };
  const stay = () => {
    kept = token;
  };
  const answers = [
    { text: '重新登录', onPress: answered(leave) },
    { text: '稍后', style: 'cancel' as const, onPress: answered(stay) },
  ];
  isAsked = true;
  ask('登录已过期，未提交的内容将丢失', '', answers, { ofApp: true, onDismiss: answered() });
  return undefined;
}
