import 'react-native';

declare module 'react-native' {
  /** Exported by the framework, but missing from its own types. */
  export const Networking: {
    clearCookies(callback: (cleared: boolean) => void): void;
  };
}

declare global {
  interface FormData {
    /** React Native's `FormData` takes a file of the device by its URI. */
    append(name: string, file: { uri: string; type: string; name: string }): void;
  }
}
