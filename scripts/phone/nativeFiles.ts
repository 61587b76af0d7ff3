import { Native } from './native';

const JPEG = [0xff, 0xd8, 0xff];

/** The phone's files, and its photos: drawing one only makes a new file of a photo's first bytes. */
export function nativeFiles() {
  const files = new Map<string, Uint8Array>();
  const addPhoto = (bytes = 3) => {
    const uri = `file:///photo-${files.size}.jpg`;
    files.set(uri, Buffer.alloc(bytes).fill(Buffer.from(JPEG), 0, 3));
    return uri;
  };

  class FileSystemFile extends Native {
    constructor(public uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.length;
    }
    base64 = async () => Buffer.from(files.get(this.uri) ?? []).toString('base64');
  }

  const photo = { width: 4000, height: 3000, saveAsync: async () => ({ uri: addPhoto() }), release() {} };
  const drawing = { crop: () => drawing, resize: () => drawing, renderAsync: async () => photo, release() {} };

  return {
    modules: { FileSystem: { FileSystemFile }, ExpoImageManipulator: { manipulate: () => drawing } },
    addPhoto,
    read: (uri: string) => files.get(uri) ?? [],
  };
}
