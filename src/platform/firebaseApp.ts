import { getApp } from '@react-native-firebase/app';

/** The Firebase project that this build reports to. */
export interface FirebaseApp {
  projectId: string;
}

export const firebaseApp: FirebaseApp = { projectId: getApp().options.projectId };
