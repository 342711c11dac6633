import { getApp } from '@react-native-firebase/app';
import {
  deleteObject,
  getStorage,
  putFile,
  ref,
  setMaxUploadRetryTime,
} from '@react-native-firebase/storage';

export interface StoredFile {
  name: string;
  /** Its path in the bucket, without scheme or bucket. */
  path: string;
  /** Milliseconds since 1970; 0 if the service doesn't return the time. */
  createdAt: number;
}

/** Firebase Cloud Storage. Only signed-in customers may write. */
export interface CloudStorage {
  /** Uploads a file of this device. `onProgress` gets the number of bytes sent so far. */
  upload(
    file: { path: string; mime?: string },
    to: { bucket: string; path: string },
    onProgress?: (bytes: number) => void,
  ): Promise<StoredFile>;
  delete(file: { bucket: string; path: string }): Promise<void>;
}

/** How long an upload is retried while the connection is down. Firebase's default is ten minutes. */
const UPLOAD_RETRY_MS = 60_000;

const refTo = ({ bucket, path }: { bucket: string; path: string }) =>
  ref(getStorage(getApp(), `gs://${bucket}`), path);

export const cloudStorage: CloudStorage = {
  async upload(file, to, onProgress) {
    await setMaxUploadRetryTime(getStorage(), UPLOAD_RETRY_MS);
    const task = putFile(refTo(to), file.path, file.mime ? { contentType: file.mime } : undefined);
    task.on('state_changed', ({ bytesTransferred }) => onProgress?.(bytesTransferred));
    const { metadata } = await task;
    return {
      name: metadata.name,
      path: metadata.fullPath,
      createdAt: Date.parse(metadata.timeCreated) || 0,
    };
  },
  delete: (file) => deleteObject(refTo(file)),
};
