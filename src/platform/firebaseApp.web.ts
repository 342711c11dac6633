import type { FirebaseApp } from './firebaseApp';

export const firebaseApp: FirebaseApp = { projectId: 'tarvel-browser' };
