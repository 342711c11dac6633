import { recorder } from './recorder.web';
import type { TagManager } from './tagManager';

export const tagManager: TagManager = {
  push: async (data) => recorder.record('tagManager', 'push', data),
};
