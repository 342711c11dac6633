import 'expo';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Registers the root component under the name that the native project starts. */
export function startApp(name: string, Root: ComponentType): void {
  AppRegistry.registerComponent(name, () => Root);
}
