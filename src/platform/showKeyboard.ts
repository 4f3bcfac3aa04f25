import { Keyboard, TextInput } from 'react-native';

const { Commands } = require('react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent') as {
  Commands: { focus: (field: object) => void };
};

const interval = 200;
const patience = 6;

/**
 * Brings the keyboard up for a field that takes the focus as its popup opens. Until the popup's window has come to the
 * front the phone shows none, and it doesn't tell when that is: it is asked until the keyboard is there. The field that
 * had the focus before belongs to the page below; the keyboard may still be up for it.
 */
export function showKeyboard(): () => void {
  const before = TextInput.State.currentlyFocusedInput();
  let asked = 0;
  const timer = setInterval(() => {
    const field = TextInput.State.currentlyFocusedInput();
    const isOwn = !!field && field !== before;
    if (asked++ === patience || (isOwn && Keyboard.isVisible())) return clearInterval(timer);
    // `field.focus()` does nothing for one that has the focus
    if (isOwn) Commands.focus(field);
  }, interval);
  return () => clearInterval(timer);
}
