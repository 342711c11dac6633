/*
 * Initializes the Facebook SDK, then starts the app with its root component.
 */
import { startApp } from '@/platform/startApp';
import '@/api/networkPatches';
import { facebook } from '@/platform/facebook';
import { APP_NAME } from '@/config/constants';
import { Root } from './Root';

facebook.initialize();
startApp(APP_NAME, Root);
