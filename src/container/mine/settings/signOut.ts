import { PushManager } from '../../../messaging/PushManager';
import { store } from '../../../store/store';
import { endLogin } from './api';

/** How long signing out waits for the phone to be untied. */
const patience = 5000;

/**
 * Ends the login at the customer's server; answers where its single sign-on is to be ended too, if anywhere. The phone
 * is untied from the user first: afterwards the server would no longer take that from this login.
 */
export async function signOut(): Promise<string> {
  const { myMes, token } = store.getState();
  await Promise.race([
    PushManager.removeRegisterNotification(myMes.id, token ?? ''),
    new Promise((resolve) => setTimeout(resolve, patience)),
  ]);
  try {
    const { data } = await endLogin();
    return typeof data === 'string' ? data : '';
  } catch (error) {
    if (myMes.id && store.getState().token === token) PushManager.registerNotification(myMes.id);
    throw error;
  }
}
