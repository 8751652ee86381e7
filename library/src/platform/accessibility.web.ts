import { decisions } from './phoneSettings';

export const isBoldText = async () => decisions.get().boldText === true;

export const onBoldText = (listener: (bold: boolean) => void) =>
  decisions.subscribe(() => listener(decisions.get().boldText === true));
