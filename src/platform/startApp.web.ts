import 'expo';
// Imported before the app's own modules: while they run, the code of the later screens is loading.
import './importModule';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { loadFonts } from './loadFonts.web';
import { pressWithKeys } from './pressWithKeys.web';

/** Registers the root component and renders it into the page. */
export function startApp(name: string, Root: ComponentType): void {
  loadFonts();
  pressWithKeys();
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
