export const FRAME_MODELS = ['JT156M-H01'];

export function isKnownFrame(model: string): boolean {
  return FRAME_MODELS.includes(model.trim());
}
