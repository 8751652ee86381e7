import './src/brand/fonts';
import { afterRequests } from 'brisalde/platform/afterRequests';
import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { start } from './src/shell/start';

// The home page loads while React's code runs.
void start();
afterRequests(() => registerRootComponent(App));
