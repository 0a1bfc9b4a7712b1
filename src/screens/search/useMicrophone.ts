/*
 * Tracks whether the voice search is open and whether microphone access was refused. Pressing the
 * microphone closes an open voice search, and otherwise asks for access first.
 */
import { useState } from 'react';
import { askForMicrophone } from '#/platform/speech';

export function useMicrophone() {
  const [isVoiceSearchOpen, setVoiceSearchOpen] = useState(false);
  const [isRefused, setRefused] = useState(false);

  return {
    isVoiceSearchOpen,
    isRefused,
    voiceCrossPress: () => setVoiceSearchOpen(false),
    closeRefusal: () => setRefused(false),
    async onSearchMicPress() {
      if (isVoiceSearchOpen) setVoiceSearchOpen(false);
      else if (await askForMicrophone()) setVoiceSearchOpen(true);
      else setRefused(true);
    },
  };
}
