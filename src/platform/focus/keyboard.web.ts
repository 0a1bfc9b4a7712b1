import { addCss } from '../css.web';
import { typefaces } from '../typefaces';
import { nearest } from './nearest';
import type { Direction } from './types';

// The on-screen keyboard of a television, for trying the television app in a browser. Enter on a text field opens it,
// Escape closes it. The field keeps the focus. Typing on a real keyboard closes it too.

const SHIFT = '⇧';
const OTHERS = '#+=';
const SPACE = ' ';
const ERASE = '⌫';
const DONE = '✓';
const digits = '1234567890';
const letters = "qwertyuiopasdfghjkl'zxcvbnm.-@";
/** Shown in place of `letters` after a press on `OTHERS`. */
const signs = '!"#$%&()*+,/:;<=>?[\\]^_`{|}~£€';
const keys = [...digits, ...letters, SHIFT, OTHERS, SPACE, ERASE, DONE];

addCss(`#tv-keyboard{position:fixed;left:50%;translate:-50%;z-index:9999;box-sizing:border-box;width:50vw;
  padding:1vw;display:grid;grid-template-columns:repeat(10,1fr);gap:.4vw;border-radius:1vw;background:#1a222bf2;
  color:#fff;font:1.7vw/3.4vw ${typefaces.medium};text-align:center}
  #tv-keyboard span{border-radius:.5vw;background:#ffffff1a}
  #tv-keyboard span:nth-last-child(-n+5){grid-column:span 2}
  #tv-keyboard.capitals{text-transform:uppercase}
  #tv-keyboard [aria-current]{background:#60d7fb;color:#000}`);

export const directions: Record<string, Direction> = {
  ArrowUp: 'up',
  ArrowDown: 'down',
  ArrowLeft: 'left',
  ArrowRight: 'right',
};

let panel: HTMLElement | undefined;
let current: Element | undefined;
/** True after the user has typed on a real keyboard or pressed `DONE`. Otherwise Enter opens the on-screen keyboard. */
let enterSubmits = false;

export const isField = (target: EventTarget | null) =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

function mark(key?: Element) {
  current?.removeAttribute('aria-current');
  key?.setAttribute('aria-current', 'true');
  current = key;
}

function close() {
  panel?.remove();
  panel = undefined;
}

function toggleSigns({ children }: HTMLElement) {
  const next = children[digits.length]?.textContent === letters[0] ? signs : letters;
  for (const [index, key] of [...next].entries()) {
    (children[digits.length + index] as Element).textContent = key;
  }
}

function press(key: Element) {
  const letter = key.textContent ?? '';
  if (letter === SHIFT) panel?.classList.toggle('capitals');
  else if (letter === OTHERS) panel && toggleSigns(panel);
  else if (letter === ERASE) document.execCommand('delete');
  else if (letter === DONE) {
    close();
    enterSubmits = true;
    const enter = { key: 'Enter', bubbles: true, cancelable: true };
    document.activeElement?.dispatchEvent(new KeyboardEvent('keydown', enter));
  } else {
    const isCapital = panel?.classList.contains('capitals');
    document.execCommand('insertText', false, isCapital ? letter.toUpperCase() : letter);
  }
}

function open(field: HTMLElement) {
  panel = document.createElement('div');
  panel.id = 'tv-keyboard';
  for (const key of keys) {
    const element = document.createElement('span');
    element.textContent = key;
    panel.append(element);
  }
  panel.addEventListener('pointerdown', (event) => {
    event.preventDefault();
    if (event.target !== panel) press(event.target as Element);
  });
  const isLow = field.getBoundingClientRect().top > window.innerHeight / 2;
  panel.style[isLow ? 'top' : 'bottom'] = '6vh';
  document.body.append(panel);
  mark(panel.children[10]);
}

/** Returns whether the on-screen keyboard has handled the key. */
function use({ type, key, target, repeat }: KeyboardEvent) {
  const isDown = type === 'keydown';
  if (key.length === 1) {
    enterSubmits = true;
    close();
    return false;
  }
  if (!panel || !current) {
    if (!isDown || key !== 'Enter' || enterSubmits || !isField(target)) return false;
    open(target);
    return true;
  }
  const direction = directions[key];
  if (direction && isDown) {
    const boxOf = (one: Element) => one.getBoundingClientRect();
    mark(nearest([...panel.children], boxOf, boxOf(current), direction) ?? current);
  } else if (key === 'Enter' && isDown && !repeat) press(current);
  else if (key === 'Escape' && !isDown) close();
  return !!direction || key === 'Enter' || key === 'Escape';
}

// Runs before all other key listeners of the page, which must not get the keys that the on-screen keyboard has handled.
for (const type of ['keydown', 'keyup'] as const) {
  window.addEventListener(
    type,
    (event) => {
      if (!use(event)) return;
      event.preventDefault();
      event.stopImmediatePropagation();
    },
    true,
  );
}

for (const type of ['focusin', 'focusout']) {
  document.addEventListener(type, () => {
    enterSubmits = false;
    close();
  });
}
