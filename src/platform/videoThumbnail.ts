import { getThumbnailAsync } from 'expo-video-thumbnails';

export interface VideoThumbnail {
  /** The address of a picture made of a video's beginning. */
  make(videoPath: string): Promise<string>;
}

export const videoThumbnail: VideoThumbnail = {
  make: async (videoPath) => (await getThumbnailAsync(videoPath)).uri,
};
