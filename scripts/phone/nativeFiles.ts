/*
 * Plays the phone's file system, image drawing and picker, all on the one map of files in the
 * disk. That map can outlive a phone, so whatever was written before a stop is there for the next
 * start. The app gets the modules, while a test acts as the person through the picker: opening it
 * gives the app a promise that waits until the test closes it.
 */
import { randomUUID } from 'node:crypto';
import type { Disk } from './disk';
import { Native } from './native';
import type { nativePermissions } from './nativePermissions';

const JPEG = Buffer.from([0xff, 0xd8, 0xff]);
const CACHE = 'file:///data/user/0/app/cache/';
const PICKED = `${CACHE}ImagePicker/`;

/**
 * For 5000 bytes, the three of JPEG and then 4997 zeros. Fewer than three would throw, as `fill`
 * takes no end beyond the buffer.
 */
const photoOf = (bytes: number) => Buffer.alloc(bytes).fill(JPEG, 0, JPEG.length);

/** The phone's files, its camera, and its photos: drawing one only makes a new file of a photo's first bytes. */
export function nativeFiles({ files }: Disk, { read, ask }: ReturnType<typeof nativePermissions>) {
  const write = (uri: string, bytes: Uint8Array) => files.set(uri, { bytes, changedAt: Date.now() });
  const bytesOf = (uri: string) => files.get(uri)?.bytes ?? Buffer.alloc(0);
  function addPhoto(bytes = JPEG.length, folder = CACHE) {
    const uri = `${folder}${randomUUID()}.jpeg`;
    write(uri, photoOf(bytes));
    return uri;
  }

  // expo-file-system: FileSystemFile.kt and FileSystemDirectory.kt
  class FileSystemFile extends Native {
    constructor(public uri: string) {
      super();
    }
    validatePath() {}
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      // Null means that there is no file, and 0 an empty one, such as the camera's before the
      // shot.
      return files.get(this.uri)?.bytes.length ?? null;
    }
    get modificationTime() {
      return files.get(this.uri)?.changedAt ?? null;
    }
    async bytes() {
      // A copy, so the app can't change the stored bytes through it.
      return Uint8Array.from(bytesOf(this.uri));
    }
    async base64() {
      return Buffer.from(bytesOf(this.uri)).toString('base64');
    }
    write(bytes: Uint8Array) {
      write(this.uri, Buffer.from(bytes));
    }
    delete() {
      files.delete(this.uri);
    }
  }
  class FileSystemDirectory extends Native {
    uri: string;
    constructor(uri: string) {
      super();
      // The closing slash keeps `cache/a` from also listing what lies in `cache/ab/`.
      this.uri = uri.replace(/\/?$/, '/');
    }
    validatePath() {}
    get exists() {
      // Folders aren't stored: one exists as long as some file's address begins with its own.
      return this.listAsRecords().length > 0;
    }
    listAsRecords() {
      return [...files.keys()].filter((uri) => uri.startsWith(this.uri)).map((uri) => ({ isDirectory: false, uri }));
    }
  }

  // expo-image-manipulator: ImageManipulatorModule.kt
  const size = { width: 4000, height: 3000 };
  // Whatever was cropped or resized, the result is a new file of three bytes with the same stated
  // size.
  const photo = { ...size, saveAsync: async () => ({ ...size, uri: addPhoto(), base64: null }), release() {} };
  const drawing = { crop: () => drawing, resize: () => drawing, renderAsync: async () => photo, release() {} };

  // expo-image-picker: ImagePickerModule.kt and MediaHandler.kt
  let picker: { file?: string; close(answer: object): void } | undefined;
  const nothing = { canceled: true, assets: null };
  const answerOf = (bytes: number) => {
    const uri = addPhoto(bytes, PICKED);
    const details = { fileName: uri.slice(PICKED.length), fileSize: bytes, mimeType: 'image/jpeg' };
    return { canceled: false, assets: [{ type: 'image', uri, ...size, ...details, base64: null, duration: null }] };
  };
  // While one picker is open, a second is answered as cancelled at once and the first stays open.
  const openPicker = async (file?: string) =>
    picker
      ? nothing
      : new Promise((close) => {
          picker = { file, close };
        });
  const ExponentImagePicker = {
    getCameraPermissionsAsync: async () => read('camera'),
    requestCameraPermissionsAsync: async () => ask('camera'),
    async launchCameraAsync() {
      if (!ask('camera').granted) throw new Error('User rejected permissions');
      const file = `${PICKED}${randomUUID()}.jpg`;
      // The empty file is on the disk before the camera opens. It goes when the picker is closed,
      // but if the phone stops first the promise never settles, and the file stays for the next
      // start.
      write(file, Buffer.alloc(0));
      return openPicker(file).finally(() => files.delete(file));
    },
    launchImageLibraryAsync: () => openPicker(),
    // AppContextActivityResultRegistry.kt saves nothing when Android ends the whole app.
    getPendingResultAsync: async () => null,
  };

  return {
    modules: {
      FileSystem: { FileSystemFile, FileSystemDirectory, cacheDirectory: CACHE },
      ExpoImageManipulator: { manipulate: () => drawing },
      ExponentImagePicker,
    },
    addPhoto,
    read: bytesOf,
    /** The camera or the gallery. */
    picker: {
      isOpen: () => picker !== undefined,
      /** The photo is in the camera's file, and the app hasn't heard of it yet. */
      shoot: (bytes: number) => picker?.file && write(picker.file, photoOf(bytes)),
      /** Back to the app, with a photo of so many bytes or without one. */
      close(bytes?: number) {
        // The answer names a new file, not the camera's own. No bytes, or 0, means cancelled, and
        // without an open picker no file is made.
        picker?.close(bytes ? answerOf(bytes) : nothing);
        picker = undefined;
      },
    },
  };
}
