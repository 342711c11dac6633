import { getThumbnailAsync } from 'expo-video-thumbnails';

export interface VideoThumbnail {
  /** Resolves to the URI of a picture of the video's beginning. */
  make(videoPath: string): Promise<string>;
}

export const videoThumbnail: VideoThumbnail = {
  make: async (videoPath) => (await getThumbnailAsync(videoPath)).uri,
};
