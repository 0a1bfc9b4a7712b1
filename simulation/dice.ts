/** Returns the same random numbers for the same seed, so that an evening can be repeated. */
export function createDice(seed: number) {
  let state = seed;
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    roll,
    chance: (share: number) => roll() < share,
    pick: <Value>(values: readonly Value[]) => values[Math.floor(roll() * values.length)] as Value,
  };
}

export type Dice = ReturnType<typeof createDice>;
