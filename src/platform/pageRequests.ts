/** Only needed in browsers, which send some requests before the app's script runs. */
export const takePageAnswer = (
  _address: string,
  _headers: [string, string][],
): Promise<Response> | undefined => undefined;
