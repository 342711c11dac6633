import 'expo';
// Before the app's own modules run, so that the next screen's code is on its way meanwhile.
import './importModule';
import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';
import { loadFonts } from './loadFonts.web';
import { pressWithKeys } from './pressWithKeys.web';

/** Registers the root component and draws it into the page. */
export function startApp(name: string, Root: ComponentType): void {
  loadFonts();
  pressWithKeys();
  AppRegistry.registerComponent(name, () => Root);
  AppRegistry.runApplication(name, { rootTag: document.getElementById('root') });
}
