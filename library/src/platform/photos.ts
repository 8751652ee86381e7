import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';

/** The width of a photo in pixels. */
const WIDTH = 1024;

/** Lets the shopper choose a photo and cut it to a square. Undefined when they cancel. */
export async function choosePhoto(): Promise<Blob | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: 'images',
    allowsEditing: true,
    aspect: [1, 1],
  });
  if (!assets) return undefined;
  // The height follows, because not every phone cuts the photo to a square.
  const photo = await ImageManipulator.manipulate(assets[0].uri).resize({ width: WIDTH }).renderAsync();
  const { uri } = await photo.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
  return new File(uri);
}
