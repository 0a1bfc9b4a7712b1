import { said } from '../platform/languages';

/**
 * The page at the address that televisions show with their pairing code. Viewers type the code there. The television
 * tells them to click on ‘LOGIN’, so the button has this name.
 */
export function televisionPage(acceptedLanguages = '') {
  const [lang, languagecode] = acceptedLanguages.startsWith('sw') ? ['sw', 'swa'] : ['en', 'eng'];
  const text = (english: string) => said(english, { headers: { languagecode } });
  return `<!doctype html>
<html lang="${lang}">
<head>
<meta charset="utf-8">
<title>Mivo</title>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  :root { color-scheme: dark; }
  body { margin: 0; min-height: 100vh; display: grid; place-content: center; background: #0a0714;
    color: #fff; font: 18px/1.5 Roboto, system-ui, sans-serif; }
  form { display: grid; gap: 20px; text-align: center; }
  label { display: grid; gap: 12px; }
  input { padding: 12px; border: 1px solid #ffffff66; border-radius: 8px; background: none;
    font: 600 30px Roboto, system-ui, sans-serif; letter-spacing: 8px; text-align: center; }
  button { padding: 14px; border: 0; border-radius: 8px; background: #60d7fb; color: #000; font: inherit; }
</style>
</head>
<body>
<form action="/app/webTvPairing">
  <label>${text('The code on your television')}
    <input name="code" inputmode="numeric" autocomplete="off" maxlength="6" size="8" required autofocus></label>
  <button>${text('login').toUpperCase()}</button>
</form>
</body>
</html>`;
}
