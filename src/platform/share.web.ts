export async function share({ message, url }: { message: string; url: string }) {
  if (!navigator.share) {
    await navigator.clipboard.writeText(url);
    return 'copied';
  }
  // It also rejects when the viewer thinks better of it.
  await navigator.share({ text: message, url }).catch(() => {});
  return 'shared';
}
