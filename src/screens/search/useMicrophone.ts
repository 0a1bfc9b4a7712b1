import { useState } from 'react';
import { askForMicrophone } from '#/platform/speech';

/** Whether the viewer speaks to the page, or has refused it the microphone. */
export function useMicrophone() {
  const [enableVSearch, setVSearch] = useState(false);
  const [permissionModal, setPermissionModal] = useState(false);

  return {
    enableVSearch,
    permissionModal,
    voiceCrossPress: () => setVSearch(false),
    cancelPermissionModal: () => setPermissionModal(false),
    /** A second press leads back. */
    async onSearchMicPress() {
      if (enableVSearch) setVSearch(false);
      else if (await askForMicrophone()) setVSearch(true);
      else setPermissionModal(true);
    },
  };
}
