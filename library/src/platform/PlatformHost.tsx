export { Overlays as PlatformHost } from './Overlays';
