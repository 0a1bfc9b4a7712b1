import { useState } from 'react';
import { askForMicrophone } from '#/platform/speech';

/** Tells whether the voice search is open, and whether to explain that the microphone isn't allowed. */
export function useMicrophone() {
  const [enableVSearch, setVSearch] = useState(false);
  const [permissionModal, setPermissionModal] = useState(false);

  return {
    enableVSearch,
    permissionModal,
    voiceCrossPress: () => setVSearch(false),
    cancelPermissionModal: () => setPermissionModal(false),
    async onSearchMicPress() {
      if (enableVSearch) setVSearch(false);
      else if (await askForMicrophone()) setVSearch(true);
      else setPermissionModal(true);
    },
  };
}
