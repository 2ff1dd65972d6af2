// The entry of every npm command. It has to run on any Node, so it is written in old JavaScript.
var needed = require('../package.json').engines.node.replace('>=', '');

function isOlder(version, than) {
  var a = version.split('.');
  var b = than.split('.');
  for (var i = 0; i < b.length; i++) {
    if (Number(a[i]) !== Number(b[i])) return Number(a[i]) < Number(b[i]);
  }
  return false;
}

if (isOlder(process.versions.node, needed)) {
  console.error(
    'Vesks needs Node ' +
      needed +
      ' or later, this is ' +
      process.versions.node +
      '. ' +
      'Install it from https://nodejs.org and run the command again.',
  );
  process.exit(1);
}

require('./prepare.cjs')(process.argv[2]);
