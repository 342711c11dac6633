import 'react-native';

declare module 'react-native' {
  /** Exported by the framework, but missing from its own types. */
  export const Networking: {
    clearCookies(callback: (cleared: boolean) => void): void;
  };
}

declare global {
  interface FormData {
    /** The framework's forms take a file by its place on the device. */
    append(name: string, file: { uri: string; type: string; name: string }): void;
  }
}
