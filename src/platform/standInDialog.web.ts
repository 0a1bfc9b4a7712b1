import { addCss } from './css.web';

addCss(`
.stand-in{max-width:320px;padding:24px;border:1px solid #53687A;border-radius:16px;background:#101823;color:#FFF;font:16px/1.5 system-ui,sans-serif}
.stand-in::backdrop{background:#000000CC}
.stand-in form{display:grid;gap:12px}
.stand-in p{margin:0 0 8px}
.stand-in button{min-height:44px;border:0;border-radius:6px;background:#FFFFFF1A;color:inherit;font:inherit;cursor:pointer}
.stand-in button[value=yes]{background:#FFF;color:#000}
`);

/** False in production builds for a real backend, which refuses made-up accounts and captcha tokens. */
export const hasStandIns = __DEV__ || !process.env.EXPO_PUBLIC_BASE_URL;

/**
 * Asks a question in place of a sign-in provider or a captcha, which the app doesn't have in browsers. The Escape key
 * counts as `no`.
 */
export function confirmInPlace(question: string, { yes, no }: { yes: string; no: string }) {
  const dialog = document.createElement('dialog');
  dialog.className = 'stand-in';
  dialog.setAttribute('aria-label', question);

  const form = document.createElement('form');
  form.method = 'dialog';
  const words = document.createElement('p');
  words.textContent = question;
  form.append(words);
  for (const [value, label] of Object.entries({ yes, no })) {
    const button = document.createElement('button');
    button.value = value;
    button.textContent = label;
    form.append(button);
  }

  dialog.append(form);
  document.body.append(dialog);
  dialog.showModal();
  return new Promise<boolean>((resolve) => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(dialog.returnValue === 'yes');
    });
  });
}
