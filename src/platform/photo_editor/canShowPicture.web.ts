/** Many browsers don't know the pictures of iPhones. */
export async function canShowPicture(address: string) {
  const picture = new Image();
  picture.src = address;
  return picture.decode().then(
    () => true,
    () => false,
  );
}
