import { sharedValue } from '#/utils/sharedValue';

/** One dialog of which the app mounts a single instance, and which code anywhere opens. */
export function openableDialog<Config extends object>() {
  const state = sharedValue<{ visible: boolean; config: Partial<Config> }>({
    visible: false,
    config: {},
  });

  return {
    useDialog: state.useValue,
    /** Opens the dialog, or replaces what the open one says. */
    show: (config: Partial<Config> = {}) => state.set({ visible: true, config }),
    /** The texts stay, for as long as the dialog fades out. */
    hide: () => state.set({ ...state.get(), visible: false }),
  };
}
