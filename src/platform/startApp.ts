import 'expo';
import 'react-native-gesture-handler';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
// A push message can start the app without a screen, and finds its handler all the same.
import './messaging';

/** Registers the root component under the name that the native project starts. */
export function startApp(name: string, Root: ComponentType): void {
  AppRegistry.registerComponent(name, () => Root);
}
