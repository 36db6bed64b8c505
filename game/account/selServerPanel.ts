/** Developers log in here by an account's name, on whichever server they choose. */
import { Login } from './login';

/** Where the servers are; these addresses belong to the operator. */
const servers: Record<string, string> = {
  sever1: 'localhost',
  sever2: 'localhost:20000',
  sever3: 'localhost:20000',
  sever4: '127.0.0.1:10000',
  sever5: '127.0.0.1:10000',
};

export class selServerPanel extends Login {
  private account = '';
  /** Only one try for each opening. */
  private hasChosen = false;

  argsPanelData(account: string): void {
    this.account = account;
    this.hasChosen = false;
    this.openTopMenu = false;
    this.openReturnMenu = false;
    this.show();
  }

  actions = Object.fromEntries(
    Object.entries(servers).map(([item, address]) => [item, () => this.choose(address)]),
  );

  private choose(address: string): void {
    if (this.hasChosen) return;
    this.hasChosen = true;
    this.enterByTypedName(this.account, address);
  }
}
