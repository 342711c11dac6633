import { Alert } from 'react-native';

/** The system's own dialog, which shows above everything. */
export interface SystemAlert {
  show(title: string, message: string): void;
}

export const systemAlert: SystemAlert = {
  show: (title, message) => Alert.alert(title, message),
};
