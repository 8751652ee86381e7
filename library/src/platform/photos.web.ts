const SIDE = 1024;

/** The field is part of the page until the shopper has chosen: otherwise Safari can remove it before that. */
const chooseFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.hidden = true;
    input.onchange = input.oncancel = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    document.body.append(input);
    input.click();
  });

/** Cuts the photo to the square in its middle. */
export async function choosePhoto(): Promise<Blob | undefined> {
  const file = await chooseFile();
  if (!file) return undefined;
  const picture = await createImageBitmap(file);
  const { width, height } = picture;
  const side = Math.min(width, height);
  const canvas = Object.assign(document.createElement('canvas'), { width: SIDE, height: SIDE });
  canvas
    .getContext('2d')!
    .drawImage(picture, (width - side) / 2, (height - side) / 2, side, side, 0, 0, SIDE, SIDE);
  const type = 'image/jpeg';
  const content = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, 0.8));
  return new File([content!], 'photo.jpg', { type });
}
