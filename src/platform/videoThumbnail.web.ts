import { openVideo } from './mediaFiles.web';
import type { VideoThumbnail } from './videoThumbnail';

export const videoThumbnail: VideoThumbnail = {
  async make(videoPath) {
    const video = await openVideo(videoPath);
    if (!video) return 'data:,';
    const canvas = document.createElement('canvas');
    Object.assign(canvas, { width: video.videoWidth, height: video.videoHeight });
    canvas.getContext('2d')?.drawImage(video, 0, 0);
    return canvas.toDataURL('image/jpeg');
  },
};
