import { auth } from './auth';
import type { CloudStorage } from './cloudStorage';
import { localBackendUrl } from './localBackendUrl';

async function request(method: string, file: { bucket: string; path: string }, body?: FormData) {
  const user = await auth.currentUser?.getIdTokenResult();
  const path = [file.bucket, ...file.path.split('/')].map(encodeURIComponent).join('/');
  const response = await fetch(`${localBackendUrl}/storage/${path}`, {
    method,
    headers: { Authorization: `Bearer ${user?.token ?? ''}` },
    body,
  });
  if (!response.ok) throw new Error(`The storage service answered ${response.status}`);
  return response;
}

export const cloudStorage: CloudStorage = {
  async upload(file, to, onProgress) {
    const content = await (await fetch(file.path)).blob();
    const form = new FormData();
    form.append('file', new Blob([content], { type: file.mime ?? content.type }), to.path);
    onProgress?.(0);
    const stored = await request('PUT', to, form);
    onProgress?.(content.size);
    return stored.json();
  },
  async delete(file) {
    await request('DELETE', file);
  },
};
