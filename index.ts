import 'brisalde/platform/reactTasks';
import './src/brand/fonts';
import { afterRequests } from 'brisalde/platform/afterRequests';
import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { start } from './src/shell/start';

// In development `import()` works only once Expo's code has run.
if (__DEV__) void registerRootComponent;
// The home page loads while React's code runs.
void start();
afterRequests(() => registerRootComponent(App));
