/*
 * Drives the app by hand from the command line: it starts a sample server and a browser phone,
 * works through the steps given as arguments and saves numbered pictures. Options are cut out of
 * the argument list first, and what remains is taken as the steps, in order. Settings that act on
 * page load, such as the sign-in and the letter size, are made before the first step opens a page.
 * A step that fails ends the run with a last picture and exit code 1, and browser and server are
 * still shut down.
 */
import fs from 'node:fs';
import { anyCustomer, launch, layBars, openPhone, signIn, startSample } from './browser.ts';

const usage = `node scripts/look.mjs [--as member|secretary|admin|activist|nobody] [--customer 1001|1008] [--out /tmp/look] [--font 1.5] [--size 390x844] [--covered] steps...
--covered: bars and keyboard of the phone lie over the page, as from Android 15 on
steps, in order:
  /Route?id=5      opens the page and takes its picture ("/" is the home page)
  tap:文字         presses the control with this text or label          press:#3 文字   the third of them
  type:占位=文字   fills the field with this placeholder or label
  wait:800  scroll:600  back  shot:name  text    (text prints what the page shows)
  focus:占位       brings the keyboard up for this field
  size:844x390     turns or unfolds the phone, while the page stays open
  rule:{json}      POST /dev/rule, for delays and failures               js:code   runs in the page`;

const args = process.argv.slice(2);
/**
 * Cuts the name and its value out of args: "--as admin /" yields admin and leaves "/" as a step.
 * All options have to be read before args is used as the list of steps.
 */
const option = (name: string, standard: string) => {
  const place = args.indexOf(`--${name}`);
  return place < 0 ? standard : args.splice(place, 2)[1]!;
};
/**
 * Takes one element out, having no value. splice returns an array, which is truthy even when
 * empty.
 */
const flag = (name: string) => {
  const place = args.indexOf(`--${name}`);
  return place >= 0 && !!args.splice(place, 1);
};
const covered = flag('covered');
const as = option('as', 'member');
const customer = option('customer', '1001');
const out = option('out', '/tmp/look');
const font = Number(option('font', '1'));
const sizeOf = (text: string) => {
  const [width, height] = text.split('x').map(Number);
  return { width: width!, height: height! };
};
const size = sizeOf(option('size', '390x844'));
// Stops before the folder for pictures is emptied, so a call without steps costs no earlier
// pictures.
if (!args.length) {
  console.log(usage);
  process.exit(1);
}

// Deletes the whole folder given with --out, whatever is in it, so that the pictures there are
// from this run alone.
fs.rmSync(out, { recursive: true, force: true });
fs.mkdirSync(out, { recursive: true });
const server = await startSample(anyCustomer);
const browser = await launch();
const phone = await openPhone(browser, server.address, { ...size, covered });
const { page } = phone;
page.on('console', (message) => {
  if (message.type() === 'error') console.log('console:', message.text().slice(0, 300));
});
if (as !== 'nobody') await signIn(phone, server.address, as, customer);
if (font !== 1) {
  await page.addInitScript('globalThis.__name = (named) => named'); // tsx wraps named functions in it
  // The function is sent to the page as source text, so it can use its parameter and what the
  // browser offers, but nothing from this module.
  await page.addInitScript(enlarge, font);
}

/** Makes letters larger as the phone does: not where a text says that it keeps its size, and at most as far as it says. */
function enlarge(factor: number): void {
  (globalThis as any).letterScale = factor; // see src/platform/web/Dimensions
  /** By how much, as the component that drew the element was told. */
  const factorOf = (element: HTMLElement): number => {
    // React keeps its record of an element under a key with a random ending, so it is found by its
    // beginning. The loop then climbs through the components up to the next real element, whose
    // type is a string.
    const key = Object.keys(element).find((name) => name.startsWith('__reactFiber$'));
    for (
      let drawn = key && (element as any)[key].return;
      drawn && typeof drawn.type !== 'string';
      drawn = drawn.return
    ) {
      // With a factor of 1.5 and a limit of 1.2 the result is 1.2; a text that forbids scaling
      // gets 1. The nearest component that says either decides.
      const { allowFontScaling, maxFontSizeMultiplier } = drawn.memoizedProps ?? {};
      if (allowFontScaling === false) return 1;
      if (maxFontSizeMultiplier) return Math.min(factor, maxFontSizeMultiplier);
    }
    return factor;
  };
  const grow = (element: HTMLElement) => {
    // Both sizes are read before either is written: a line height that depends on the letter size
    // would otherwise be enlarged twice.
    const { fontSize, lineHeight } = getComputedStyle(element);
    const known = element.dataset.grown?.split(' ');
    // The mark holds the old and the new size, such as "14px 21px". While the element still
    // measures 21px it is done; without this check it would grow again every 100 ms.
    if (known?.[1] === fontSize) return; // a new look may have come with another size
    const by = factorOf(element);
    element.style.fontSize = `${parseFloat(fontSize) * by}px`;
    // a one-line input takes the height of its field for that, which doesn't grow
    if (lineHeight !== 'normal' && element.tagName !== 'INPUT')
      element.style.lineHeight = `${parseFloat(lineHeight) * by}px`;
    element.dataset.grown = `${fontSize} ${element.style.fontSize}`;
  };
  const texts = '[dir="auto"],input,textarea';
  // Repeated because elements come and change at any time after the page has loaded.
  setInterval(() => document.querySelectorAll<HTMLElement>(texts).forEach(grow), 100);
}

let shots = 0;
const shoot = async (name: string) => {
  // Characters unfit for a file name become underscores: as the second picture, "/Route?id=5" is
  // saved as 02-_Route_id_5.png.
  const file = `${out}/${String(++shots).padStart(2, '0')}-${name.replace(/[^\w\u4e00-\u9fff]+/g, '_').slice(0, 40)}.png`;
  await page.screenshot({ path: file });
  console.log(file);
};
/**
 * A page that keeps asking the server never becomes idle, so that wait may fail without harm. The
 * fixed pause afterwards leaves time for movements to end.
 */
const settle = async (milliseconds = 1300) => {
  await page.waitForLoadState('networkidle').catch(() => {});
  await page.waitForTimeout(milliseconds);
};
const find = (text: string, exact: boolean) =>
  (['button', 'tab', 'link', 'checkbox', 'radio'] as const)
    .reduce((found, role) => found.or(page.getByRole(role, { name: text, exact })), page.getByText(text, { exact }))
    .filter({ visible: true });
/** The control that says just this, else one that contains it. */
const control = async (text: string) => ((await find(text, true).count()) ? find(text, true) : find(text, false));

try {
  for (const step of args) {
    // "wait:800" gives wait and 800. Steps without such a beginning, like "back" or a route, leave
    // both empty and are recognised by the whole step.
    const [, action = '', value = ''] = /^(\w+):([\s\S]*)$/.exec(step) ?? [];
    if (step.startsWith('/')) {
      await page.goto(step);
      await settle();
      await shoot(step === '/' ? 'home' : step);
    } else if (step === 'back') {
      await page.evaluate(() => (window as any).phone.pressBack() || history.back());
      await settle(600);
    } else if (step === 'text') console.log(await page.locator('body').innerText());
    else if (action === 'tap')
      await (
        await control(value)
      )
        .last()
        .click()
        .then(() => settle(700));
    else if (action === 'press') {
      // Counted from 1 in the step and from 0 by nth, so #3 becomes 2.
      const [, place, text] = /^#(\d+) (.*)$/.exec(value)!;
      await (await control(text!)).nth(Number(place) - 1).click();
      await settle(700);
    } else if (action === 'type') {
      // Splits at the first equals sign only: "a=b=c" fills field a with "b=c".
      const [field = '', text = ''] = value.split(/=(.*)/s);
      await page.getByPlaceholder(field).or(page.getByLabel(field)).filter({ visible: true }).last().fill(text);
    } else if (action === 'focus') {
      await page.getByPlaceholder(value).or(page.getByLabel(value)).filter({ visible: true }).last().focus();
      await settle(500);
    } else if (action === 'wait') await page.waitForTimeout(Number(value));
    else if (action === 'scroll') {
      // The wheel acts on what lies under the mouse, so it goes to the middle of the page first.
      const { width, height } = page.viewportSize()!;
      await page.mouse.move(width / 2, height / 2);
      await page.mouse.wheel(0, Number(value));
      await settle(500);
    } else if (action === 'size') {
      const next = sizeOf(value);
      await page.setViewportSize(next);
      if (covered) await layBars(page, next.width > next.height);
      await settle(500);
    } else if (action === 'shot') await shoot(value);
    else if (action === 'js') console.log(await page.evaluate(value));
    else if (action === 'rule') {
      await fetch(`${server.address}/dev/rule`, {
        method: 'POST',
        headers: { 'content-type': 'application/json' },
        body: value,
      });
    } else throw new Error(`Unknown step ${step}\n${usage}`);
  }
} catch (error) {
  await shoot('failed');
  console.error(String(error).slice(0, 1500));
  process.exitCode = 1;
}
await browser.close();
await server.stop();
// Exits with the code set above, even if something still holds the process open.
process.exit();
