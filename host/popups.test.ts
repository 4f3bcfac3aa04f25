// What Android does otherwise than a browser once a popup has a window of its own.
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { storedLogin } from '../e2e/browser.ts';
import { phoneWithServer } from './phone.ts';

// Nothing here stops the server or the app's timers, which could keep the process from ending.
after(() => setTimeout(() => process.exit(), 100));

test('a field that takes the focus as its popup opens gets the keyboard', async () => {
  const { phone } = await phoneWithServer((address) => storedLogin(address, 'secretary'));
  // The host records each command to a view in `calls`, so this count only grows and two readings
  // can be compared.
  const asked = () =>
    phone.calls.filter(({ module, operation }) => module === 'AndroidTextInput' && operation === 'focus').length;
  await phone.see('资讯');
  phone.topPage().push('GridPassword');
  await phone.see('点击修改');
  await phone.press('点击修改');
  await phone.send('AndroidTextInput', 'topFocus');
  assert.ok(asked() > 0, 'asked once the window may have come to the front');
  await phone.emit('keyboardDidShow', { endCoordinates: { height: 300 } });
  const enough = asked();
  // settle pauses three times, so this leaves 1.5 s for a late request.
  await phone.settle(500);
  assert.equal(asked(), enough, 'and not again once it is there');
  await phone.emit('keyboardDidHide', { endCoordinates: { height: 0 } });

  phone.topPage().push('HelpParirsAddPage');
  await phone.see('受益人');
  // Focus lies in the page's own field before the popup opens. `enough` still holds the first
  // page's count, so nothing since then may have asked.
  await phone.send('AndroidTextInput', 'topFocus');
  await phone.press(/^类型/);
  await phone.settle(500);
  assert.equal(asked(), enough, 'nor for a field of the page below');
  assert.deepEqual(phone.faults, []);
});
