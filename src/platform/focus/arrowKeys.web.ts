/** Each element carries the ids of its neighbours. One that doesn't exist, like 'self', holds the focus. */
document.addEventListener('keydown', (event) => {
  const { key, target } = event;
  if (!key.startsWith('Arrow') || !(target instanceof HTMLElement)) return;
  const neighbour = target.dataset[key.slice('Arrow'.length).toLowerCase()];
  if (!neighbour) return;
  event.preventDefault();
  document.getElementById(neighbour)?.focus();
});
