import { sharedValue } from '#/utils/sharedValue';

/** The state of a dialog that the app mounts once and that any code can open. */
export function openableDialog<Config extends object>() {
  const state = sharedValue<{ visible: boolean; config: Partial<Config> }>({
    visible: false,
    config: {},
  });

  return {
    useDialog: state.useValue,
    show: (config: Partial<Config> = {}) => state.set({ visible: true, config }),
    /** Keeps `config`, because the dialog still shows its texts while it fades out. */
    hide: () => state.set({ ...state.get(), visible: false }),
  };
}
