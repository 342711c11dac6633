const PHOTO = { width: 4000, height: 3000 };

/** Mocks Expo's camera, pictures, files and secure storage. A file has a size, but no content. */
export function createFiles({ expo }) {
  const sizes = new Map();
  const secrets = new Map();

  function savePhoto(ending) {
    const uri = `file:///cache/${sizes.size}.${ending}`;
    // Each photo has another size, as the app recognises a photo by that.
    sizes.set(uri, 1_000_000 + sizes.size);
    return { ...PHOTO, uri };
  }

  class FileSystemFile extends expo.SharedObject {
    constructor(uri) {
      super();
      this.uri = uri;
    }
    validatePath() {}
    get size() {
      return sizes.get(this.uri) ?? null;
    }
  }

  const picture = { ...PHOTO, saveAsync: async ({ format }) => savePhoto(format) };
  const editor = { resize: () => editor, renderAsync: async () => picture };

  return {
    ExpoCamera: { ViewPrototypes: { ExpoCamera: { takePicture: async () => savePhoto('jpg') } } },
    ExpoImageManipulator: { manipulate: () => editor },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key) => secrets.get(key) ?? null,
      setValueWithKeyAsync: async (value, key) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key) => void secrets.delete(key),
    },
    FileSystem: { FileSystemFile },
  };
}
