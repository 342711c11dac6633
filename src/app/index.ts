import { startApp } from '@/platform/startApp';
import { APP_NAME } from './constants';
import { Root } from './Root';

startApp(APP_NAME, Root);
