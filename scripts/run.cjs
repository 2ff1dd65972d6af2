// The entry of every npm command. It has to run on any Node, so it is written in old JavaScript.
/** The oldest of each line that will do, such as 20.19.4 and 22.13.0. */
var needed = require('../package.json').engines.node.match(/\d+\.\d+\.\d+/g);
var version = process.versions.node;

function isOlder(than) {
  var a = version.split('.');
  var b = than.split('.');
  for (var i = 0; i < b.length; i++) {
    if (Number(a[i]) !== Number(b[i])) return Number(a[i]) < Number(b[i]);
  }
  return false;
}

var isFit = needed.some(function (from, i) {
  return !isOlder(from) && (i === needed.length - 1 || parseInt(version) === parseInt(from));
});

if (!isFit) {
  console.error(
    'Vesks needs Node ' +
      needed.join(', ') +
      ' or later, this is ' +
      version +
      '. ' +
      'Install it from https://nodejs.org and run the command again.',
  );
  process.exit(1);
}

require('./prepare.cjs')(process.argv[2]);
