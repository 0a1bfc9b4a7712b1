import '#/app/ahead';
import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from '#/app/App';

registerRootComponent(App);
// Native projects that Expo hasn't generated start the app by this name.
AppRegistry.registerComponent('MyProject', () => App);
