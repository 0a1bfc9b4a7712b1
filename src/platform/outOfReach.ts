/**
 * For a view behind a prompt, or one that has faded: touches, keyboard and screen readers pass it by. `inert`
 * is for browsers.
 */
export const outOfReach = (isSo: boolean) => ({ inert: isSo, 'aria-hidden': isSo });
