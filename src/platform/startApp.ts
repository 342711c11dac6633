import 'expo';
import 'react-native-gesture-handler';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
// Sets the handler for push notifications, which can start the app without a screen.
import './messaging';

/** Registers the root component under the name that the native project starts. */
export function startApp(name: string, Root: ComponentType): void {
  AppRegistry.registerComponent(name, () => Root);
}
