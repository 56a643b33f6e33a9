export const toButtonDatas = <Button, Handler>(
  buttons: readonly Button[] | null | undefined,
  onPress: Handler,
) => (buttons ?? []).map((button) => ({ button, onPress }));
