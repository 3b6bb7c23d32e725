module.exports = require('../projectConfig')(__dirname)
