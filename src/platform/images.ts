import { ImageManipulator, type SaveFormat } from 'expo-image-manipulator';

export type Size = { width: number; height: number };
export type Drawing = Size & {
  /** The square of the original that is kept, else all of it. */
  crop?: { x: number; y: number; side: number };
  format: 'jpeg' | 'png';
  /** From 0, the smallest file, to 1. */
  quality: number;
};
/** A decoded photo, upright. It takes much memory until it is closed. */
export type OpenImage = Size & {
  /** Draws it into a new file, which holds nothing of what the camera wrote beside the picture. Can be done once. */
  draw(drawing: Drawing): Promise<string>;
  close(): void;
};

export async function openImage(uri: string): Promise<OpenImage> {
  const context = ImageManipulator.manipulate(uri);
  const original = await context.renderAsync();
  return {
    width: original.width,
    height: original.height,
    async draw({ width, height, crop, format, quality }) {
      if (crop) context.crop({ originX: crop.x, originY: crop.y, width: crop.side, height: crop.side });
      const drawn = await context.resize({ width, height }).renderAsync();
      try {
        return (await drawn.saveAsync({ format: format as SaveFormat, compress: quality })).uri;
      } finally {
        drawn.release();
      }
    },
    close() {
      original.release();
      context.release();
    },
  };
}
