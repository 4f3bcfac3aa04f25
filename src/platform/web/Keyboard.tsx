import { TextInput } from 'react-native';

type KeyboardEventName = 'keyboardDidShow' | 'keyboardDidHide' | 'keyboardWillShow' | 'keyboardWillHide';
type Listener = (event: { endCoordinates: { height: number } }) => void;

const listeners = new Map<KeyboardEventName, Set<Listener>>();
let visible = false;

const emit = (...names: KeyboardEventName[]) => {
  for (const name of names)
    for (const listener of listeners.get(name) ?? []) listener({ endCoordinates: { height: 0 } });
};

const takesText = (target: EventTarget | null) =>
  target instanceof HTMLTextAreaElement ||
  (target instanceof HTMLInputElement && !['checkbox', 'radio', 'range', 'file', 'button'].includes(target.type));

function change(shown: boolean): void {
  if (visible === shown) return;
  // The navigation kit asks for the field under the name that it has on the phone.
  const state = TextInput.State as unknown as Record<string, () => unknown>;
  state.currentlyFocusedInput ??= () => state.currentlyFocusedField?.();
  visible = shown;
  if (shown) emit('keyboardWillShow', 'keyboardDidShow');
  else emit('keyboardWillHide', 'keyboardDidHide');
}

// A browser doesn't tell of its keyboard: it is there while a text field has the focus.
if (typeof document !== 'undefined') {
  document.addEventListener('focusin', (event) => change(takesText(event.target)));
  document.addEventListener('focusout', (event) => {
    if (!takesText(event.relatedTarget)) change(false);
  });
  // On a phone a tap on a button leaves the keyboard where it is; here the button would take the focus.
  document.addEventListener('mousedown', (event) => {
    if (visible && (event.target as Element).closest('[role="button"],button')) event.preventDefault();
  });
}

const Keyboard = {
  isVisible: () => visible,
  dismiss() {
    const field = document.activeElement;
    if (takesText(field)) (field as HTMLElement).blur();
    change(false); // a field that was taken away told nobody
  },
  addListener(name: KeyboardEventName, listener: Listener) {
    const known = listeners.get(name) ?? new Set();
    listeners.set(name, known.add(listener));
    return { remove: () => void known.delete(listener) };
  },
  removeAllListeners: (name: KeyboardEventName) => void listeners.delete(name),
  scheduleLayoutAnimation() {},
  metrics: () => undefined,
};
export default Keyboard;
