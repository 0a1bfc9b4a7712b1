import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';

/** For each field of a slice, the action whose payload replaces the field. */
type FieldActions<State> = {
  [Field in keyof State]?: {
    (...payload: never[]): { type: string; payload: State[Field] };
    type: string;
  };
};

export function addFieldActions<State extends object>(
  builder: ActionReducerMapBuilder<State>,
  actions: FieldActions<State>,
) {
  for (const field of Object.keys(actions) as (keyof State)[]) {
    const action = actions[field];
    if (!action) continue;
    builder.addCase(action.type, (state, { payload }: { type: string; payload: unknown }) => {
      Object.assign(state, { [field]: payload });
    });
  }
}
