/** Stands in for what only draws or counts something: every part of it can be called, and does nothing. */
export const nothing: unknown = new Proxy(() => undefined, {
  get(_, name) {
    if (name === 'then') return undefined;
    return name === Symbol.toPrimitive ? () => '' : nothing;
  },
});
