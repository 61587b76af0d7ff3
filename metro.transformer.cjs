const expo = require('@expo/metro-config/babel-transformer');

// The client's build for browsers puts its content in a variable and exports nothing.
const isClient = (filename) => /supabase-js[\\/]dist[\\/]umd[\\/]supabase\.js$/.test(filename);

module.exports = {
  ...expo,
  transform: (file) =>
    expo.transform(isClient(file.filename) ? { ...file, src: `${file.src}\nmodule.exports = supabase;` } : file),
};
