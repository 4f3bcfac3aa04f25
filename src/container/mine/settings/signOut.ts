import { wait } from '~/core/wait';
import { PushManager } from '~/messaging/PushManager';
import { store } from '~/store/store';
import { endLogin } from './api';

/** How long signing out waits for the phone to be untied. */
const patience = 5000;

/** Unties the phone from the user who is about to leave: the server takes that only from a login still in force. */
export function untiePhone(): Promise<void> {
  const { myMes, token } = store.getState();
  return PushManager.removeRegisterNotification(myMes.id, token ?? '');
}

/** Ends the login at the customer's server; answers where its single sign-on is to be ended too, if anywhere. */
export async function signOut(): Promise<string> {
  const { myMes } = store.getState();
  await Promise.race([untiePhone(), wait(patience)]);
  try {
    const { data } = await endLogin();
    return typeof data === 'string' ? data : '';
  } catch (error) {
    if (myMes.id) PushManager.registerNotification(myMes.id);
    throw error;
  }
}
