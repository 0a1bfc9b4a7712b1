/*
 * Builds the page of a pretend bank as one HTML string, with its style and script inside. payPage
 * offers a form while the payment is pending and a short notice once it is decided. The form posts
 * the viewer's choice to the page's own address, where takeDecision in `payments.ts` completes the
 * payment.
 */
import { currency } from './packs';
import type { Payment } from './state';

const style = `
  :root { color-scheme: light; }
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; background: #eef1f6;
    color: #16202e; font: 16px/1.5 system-ui, sans-serif; }
  main { box-sizing: border-box; width: min(100% - 32px, 400px); padding: 24px; display: grid; gap: 16px;
    border-radius: 16px; background: #fff; box-shadow: 0 8px 30px #16202e1a; }
  h1, p { margin: 0; } h1 { font-size: 20px; } .amount { font-size: 32px; font-weight: 700; }
  .card { padding: 14px 16px; border: 1px solid #c9d0dc; border-radius: 10px; display: flex;
    justify-content: space-between; }
  button { font: inherit; font-weight: 600; padding: 14px; border: 0; border-radius: 10px; cursor: pointer;
    background: #e4e8ef; color: inherit; }
  button:first-of-type { background: #14634a; color: #fff; } button:disabled { opacity: .5; }`;

/**
 * Only the first button has `data-pays`, so it posts `{ pays: true }` and the other one posts
 * false. The empty address in fetch means the current page, so the form needs no transaction id.
 * Both buttons are locked during the request and released only if fetch throws.
 */
const form = (amount: string) => `
  <h1>Lagoon Bank</h1>
  <p class="amount">${amount}</p>
  <div class="card"><span>•••• 4242</span><span>12/30</span></div>
  <button data-pays>Pay ${amount}</button>
  <button>Refuse</button>
  <p role="status"></p>
  <script>
    const buttons = document.querySelectorAll('button');
    for (const button of buttons) button.onclick = async () => {
      for (const one of buttons) one.disabled = true;
      const say = (text) => { document.querySelector('[role=status]').textContent = text; };
      try {
        const body = JSON.stringify({ pays: 'pays' in button.dataset });
        await fetch('', { method: 'POST', body });
        say('Thank you. You are on your way back to the shop.');
      } catch {
        say('The bank was not reached. Nothing was paid.');
        for (const one of buttons) one.disabled = false;
      }
    };
  </script>`;

/**
 * Shown after success and refusal alike.
 */
const closed = '<h1>Lagoon Bank</h1><p>This payment is closed.</p>';

/** The page of a bank, on which viewers pay by card. The app shows it in a web view. */
export const payPage = ({ pack, status }: Payment) => {
  // A price of 9000 becomes "TZS 9,000". The fixed locale keeps the comma on every machine.
  const content =
    status === 'PENDING' ? form(`${currency} ${pack.price.toLocaleString('en')}`) : closed;
  return `<!doctype html><html lang="en"><head><meta charset="utf-8"><title>Lagoon Bank</title>
<meta name="viewport" content="width=device-width, initial-scale=1"><style>${style}</style></head>
<body><main>${content}</main></body></html>`;
};
