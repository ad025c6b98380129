/**
 * Hears a mouse or trackpad zoom, by how many times each time. Browsers report a trackpad's pinch as a turned wheel with
 * the Ctrl key held. Returns the way to stop.
 */
export type OnWheelZoom = (listener: (factor: number) => void) => () => void;
