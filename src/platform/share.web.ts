/** Uses `execCommand` if `navigator.clipboard` refuses, or is missing because the page was opened over plain http. */
async function copy(text: string) {
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    const { activeElement } = document;
    const field = document.createElement('textarea');
    field.value = text;
    document.body.append(field);
    field.select();
    const isCopied = document.execCommand('copy');
    field.remove();
    if (activeElement instanceof HTMLElement) activeElement.focus();
    if (!isCopied) throw new Error('The browser did not copy');
  }
}

export async function share({ message, url }: { message: string; url: string }) {
  if (!navigator.share) {
    await copy(url);
    return 'copied';
  }
  // Also rejects when the user closes the share sheet, which is not an error.
  await navigator.share({ text: message, url }).catch(() => {});
  return 'shared';
}
