// What the app has besides while it is measured: references for its pages, and ways to call what lies behind them.
import '../../src/dev';
import './reader';
import './tasks';
import './upload';
