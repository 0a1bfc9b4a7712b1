import { useState } from 'react';
import { askForMicrophone } from '#/platform/speech';

/** `enableVSearch` opens the voice search, `permissionModal` a message for viewers who refused the microphone. */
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
