module.exports = api => {
  const test = api.env('test')
  return {
    presets: ['babel-preset-expo'],
    // Jest has no bundler behind `import()`: without this no lazy screen loads in a test.
    plugins: test ? ['@babel/plugin-transform-dynamic-import'] : [],
  }
}
