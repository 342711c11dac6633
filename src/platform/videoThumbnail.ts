import { getThumbnailAsync } from 'expo-video-thumbnails';

export interface VideoStill {
  /** The address of a picture made of a video's beginning. */
  make(videoPath: string): Promise<string>;
}

export const videoThumbnail: VideoStill = {
  make: async (videoPath) => (await getThumbnailAsync(videoPath)).uri,
};
