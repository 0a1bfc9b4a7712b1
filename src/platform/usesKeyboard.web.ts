const page = document.documentElement.classList;

document.addEventListener('keydown', () => page.add('uses-keyboard'), true);
document.addEventListener('pointerdown', () => page.remove('uses-keyboard'), true);

/** Whether the last input was a key, not a click or a touch. The root element has the class `uses-keyboard` then. */
export const usesKeyboard = () => page.contains('uses-keyboard');
