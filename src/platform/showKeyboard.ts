import { Keyboard, TextInput } from 'react-native';

const { Commands } = require('react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent') as {
  Commands: { focus: (field: object) => void };
};

const interval = 200;
const patience = 6;

/**
 * Brings the keyboard up for a field that has the focus since its popup opened. Until the popup's window has come to the
 * front the phone shows none, and it doesn't tell when that is: it is asked until the keyboard is there.
 */
export function showKeyboard(): () => void {
  let asked = 0;
  const timer = setInterval(() => {
    if (Keyboard.isVisible() || asked++ === patience) return clearInterval(timer);
    const field = TextInput.State.currentlyFocusedInput();
    // `field.focus()` does nothing for one that has the focus
    if (field) Commands.focus(field);
  }, interval);
  return () => clearInterval(timer);
}
