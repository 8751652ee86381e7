import 'brisalde/platform/reactTasks';
import './src/brand/fonts';
import { afterRequests } from 'brisalde/platform/afterRequests';
import { registerRootComponent } from 'expo';
import { App } from './src/App';
import { start } from './src/shell/start';

// In development `import()` works only after Expo's module has run. A module runs when its exports are first used, and
// this line uses one.
if (__DEV__) void registerRootComponent;
// Starts to load the home page first, so that it loads while React's code runs.
void start();
afterRequests(() => registerRootComponent(App));
