/*
 * Starts the gallery under its own name, with Gallery as root.
 */
import { startApp } from '@/platform/startApp';
import { Gallery } from './Gallery';

startApp('gallery', Gallery);
