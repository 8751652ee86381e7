/** Points right: a reader from right to left sees it mirrored. */
export const resourceArrowRightBlueLight: number = require('../assets/images/arrow-right/arrow-right-blue.png');
export const resourceTick: number = require('../assets/images/tick/tick.png');
export const resourcePlug: number = require('../assets/images/plug/plug.png');
export const resourceClose: number = require('../assets/images/close/close.png');
