module.exports = api => {
  const test = api.env('test')
  return {
    presets: ['babel-preset-expo'],
    // Jest can't run `import()` by itself, so lazy screens would never load in tests.
    plugins: test ? ['@babel/plugin-transform-dynamic-import'] : [],
  }
}
