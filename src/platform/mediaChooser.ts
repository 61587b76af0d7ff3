import * as ImagePicker from 'expo-image-picker';

export type Source = 'camera' | 'gallery';

/** Asks for it, if it isn't allowed yet. The gallery needs no permission: it hands over only what is chosen. */
export const mayUseCamera = async (): Promise<boolean> => (await ImagePicker.requestCameraPermissionsAsync()).granted;

/** Opens the camera or the gallery, and returns what the person took or chose. Durations are in milliseconds. */
export async function choose(
  source: Source,
  options: ImagePicker.ImagePickerOptions,
): Promise<ImagePicker.ImagePickerAsset[]> {
  const open = source === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
  return (await open(options)).assets ?? [];
}
