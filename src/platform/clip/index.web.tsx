import { useEffect, useRef } from 'react';
import type { ClipProps } from './types';

const fill = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const;

export function Clip({ source, onEnd }: ClipProps) {
  const video = useRef<HTMLVideoElement>(null);

  // In some browsers even muted videos can't start until the user has pressed something. The clip then counts as ended.
  useEffect(() => {
    video.current?.play().catch(onEnd);
  }, [onEnd]);

  return (
    <video
      ref={video}
      src={source as unknown as string}
      muted
      playsInline
      onEnded={onEnd}
      onError={onEnd}
      style={{ ...fill, objectFit: 'cover' }}
    />
  );
}
