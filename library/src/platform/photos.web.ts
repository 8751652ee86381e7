const SIDE = 1024;

const chooseFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

/** Cuts the photo to the square in its middle. */
export async function choosePhoto(): Promise<Blob | undefined> {
  const file = await chooseFile();
  if (!file) return undefined;
  const picture = await createImageBitmap(file);
  const { width, height } = picture;
  const side = Math.min(width, height);
  const canvas = new OffscreenCanvas(SIDE, SIDE);
  canvas
    .getContext('2d')!
    .drawImage(picture, (width - side) / 2, (height - side) / 2, side, side, 0, 0, SIDE, SIDE);
  const type = 'image/jpeg';
  return new File([await canvas.convertToBlob({ type, quality: 0.8 })], 'photo.jpg', { type });
}
