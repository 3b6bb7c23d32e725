exports.default = [['circle', { cx: '12', cy: '12', r: '10' }]]
