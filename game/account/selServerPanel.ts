/** Developers log in here by an account's name, on whichever server they choose. */
import { globalData } from '../Manager/core/globalData';
import { Login } from './login';

/** Where the servers are, unless the configuration says otherwise under the same names. */
const servers: Record<string, string> = {
  sever1: 'localhost',
  sever2: 'localhost:20000',
  sever3: 'localhost:20000',
  sever4: '127.0.0.1:10000',
  sever5: '127.0.0.1:10000',
};

export class selServerPanel extends Login {
  private account = '';
  /** Only one try at a time. */
  private hasChosen = false;

  argsPanelData(account: string): void {
    this.account = account;
    this.hasChosen = false;
    this.openTopMenu = false;
    this.openReturnMenu = false;
    this.show();
  }

  actions = Object.fromEntries(
    Object.entries(servers).map(([item, address]) => [
      item,
      () => this.choose(String(globalData.GlobalData_Modify[item] ?? address)),
    ]),
  );

  protected override refused(): void {
    this.hasChosen = false;
  }

  private choose(address: string): void {
    if (this.hasChosen) return;
    this.hasChosen = true;
    this.enterByTypedName(this.account, address);
  }
}
