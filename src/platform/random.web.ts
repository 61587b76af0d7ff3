// Browsers bring Web Crypto along.
export {};
