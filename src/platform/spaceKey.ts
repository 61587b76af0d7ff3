// For browsers only.
export {};
