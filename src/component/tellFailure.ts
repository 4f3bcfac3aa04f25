import { failureText, RequestError } from '~/core/request/failure';
import { Toast } from './LGWidget/Toast';

/** For what a handler of the user's tap has failed with, and has not told by itself. */
export function tellFailure(error: unknown): void {
  // Engine errors are no texts for users, but a mask that waits for the handler has to go.
  const text = failureText(error, Toast.isWaiting() ? undefined : '');
  if (text) Toast.fail(text);
  if (!(error instanceof RequestError)) throw error; // for the developer
}
