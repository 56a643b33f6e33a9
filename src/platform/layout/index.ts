// Only browsers need this: phones report all sizes of a screen together.
export {};
