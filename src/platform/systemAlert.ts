import { Alert } from 'react-native';

/** The system's own dialog, which shows above everything. */
export interface SystemAlert {
  show(title: string, message: string): void;
  /** Resolves to the pressed button; null if the dialog was closed without one, as only Android allows. */
  ask<Button extends string>(
    title: string,
    message: string,
    buttons: readonly Button[],
  ): Promise<Button | null>;
}

export const systemAlert: SystemAlert = {
  show: (title, message) => Alert.alert(title, message),
  ask: (title, message, buttons) =>
    new Promise((resolve) =>
      Alert.alert(
        title,
        message,
        buttons.map((text) => ({ text, onPress: () => resolve(text) })),
        { cancelable: true, onDismiss: () => resolve(null) },
      ),
    ),
};
