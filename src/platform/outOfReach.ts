/**
 * Props for a view that is covered by a prompt or has faded out. `aria-hidden` hides it from screen readers; in
 * browsers, `inert` also keeps the mouse and the keyboard's focus away from it.
 */
export const outOfReach = (isHidden: boolean) => ({ inert: isHidden, 'aria-hidden': isHidden });
