import * as ImagePicker from 'expo-image-picker';

export type Source = 'camera' | 'gallery';

/** Asks for the permission, if it isn't there yet. */
export async function mayChoose(source: Source): Promise<boolean> {
  const ask =
    source === 'camera' ? ImagePicker.requestCameraPermissionsAsync : ImagePicker.requestMediaLibraryPermissionsAsync;
  return (await ask()).granted;
}

/** Opens the camera or the gallery, and returns what the person took or chose. Durations are in milliseconds. */
export async function choose(
  source: Source,
  options: ImagePicker.ImagePickerOptions,
): Promise<ImagePicker.ImagePickerAsset[]> {
  const open = source === 'camera' ? ImagePicker.launchCameraAsync : ImagePicker.launchImageLibraryAsync;
  return (await open(options)).assets ?? [];
}
