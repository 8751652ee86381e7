import type { CSSProperties } from 'react';
import type { RemoteImageProps } from './RemoteImage';

const place: CSSProperties = { position: 'absolute', inset: 0, width: '100%', height: '100%' };
const fits: Record<RemoteImageProps['fit'], CSSProperties> = {
  cover: { objectFit: 'cover' },
  contain: { objectFit: 'contain' },
  standing: { objectFit: 'contain', objectPosition: 'bottom' },
};

export function RemoteImage({ url, fit, loadingColour, onLoad, onError, testID }: RemoteImageProps) {
  return (
    <img
      key={url} // Another URL gets a new element, which has the background colour again.
      src={url}
      alt=""
      decoding="async"
      draggable={false}
      onLoad={({ currentTarget }) => {
        // Set without a React state, because lists have many images, and each would be rendered again.
        currentTarget.style.backgroundColor = '';
        onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight });
      }}
      onError={onError}
      data-testid={testID}
      style={{ ...place, ...fits[fit], backgroundColor: loadingColour }}
    />
  );
}
