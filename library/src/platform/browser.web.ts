export { openLink as openInAppBrowser } from './links';
