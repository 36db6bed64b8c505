/** Logs in with a ticket: from the operator's page, or from the phone where that has asked for it already. */
import { platform, WebView } from '../../platform/platform';
import { isLoginByName } from '../Manager/core/common/switches';
import { globalData } from '../Manager/core/globalData';
import { gameLog } from '../Manager/core/log';
import { callAndroid, isPhone } from '../Manager/core/phone';
import { setIsAccessibilityElement, turnScreen } from '../Manager/core/phoneScreen';
import { recordIn } from '../Manager/core/records';
import { getStringByTag } from '../texts/stringGet';
import { findRegion, Login } from './login';
import { ticketInAddress, ticketOfPhone } from './tickets';

const answerWithinMs = 8000;
const systemCodes: Record<string, string> = { android: '1', ios: '2', windows: '3', macos: '3' };

export class LoginPanel extends Login {
  /** Nothing goes on by itself any more: the player begins anew. */
  private hasFailed = false;

  argsPanelData(): void {
    this.hasFailed = false;
    this.page?.onScheme(
      'velkwebview',
      this.whileOpen((address) => this.takeAddress(address)),
    );
    this.write('waiting', getStringByTag('LoginPanel_waiting'));
    this.say('');
    setIsAccessibilityElement('no');
    if (platform.profile.serverSelect === 2 && isPhone()) this.enterByTicket(ticketOfPhone());
    else {
      turnScreen('V');
      this.openPage();
    }
  }

  actions = {
    waiting: () => {
      if (this.hasFailed) this.tryAgain();
    },
  };

  /** The page is no item that could be read again. */
  override onPopupPageClose(): void {
    super.onPopupPageClose();
    if (this.page?.node.active) this.say(getStringByTag('LoginPanel_page'));
  }

  protected override enter(ticket: string, device: string): void {
    this.hidePage();
    platform.view.takeKeys();
    this.show({ waiting: getStringByTag('LoginPanel_waiting') });
    super.enter(ticket, device);
  }

  protected override arrive(): void {
    callAndroid('OpenBarrier');
    turnScreen('H');
    setIsAccessibilityElement('yes');
    findRegion();
    super.arrive();
  }

  protected override refused(): void {
    this.fail(2010006);
  }

  protected override gaveUp(): void {
    this.fail(2150013);
  }

  /** Where a name is enough, there may be no page, and whoever was refused would wait for it for ever. */
  private tryAgain(): void {
    const phoneKnowsName = globalData.GlobalData_TouchExplor && platform.profile.system === 'android';
    if (!isLoginByName() || globalData.GlobalData_Modify.logintesturl) this.argsPanelData();
    else this.go(phoneKnowsName ? 'account/BlindLoginPanel' : 'account/AccountLoginPanel');
  }

  /** The page may go elsewhere before it has a result. */
  private takeAddress(address: string): void {
    const ticket = ticketInAddress(address);
    if (ticket) this.enterUnlessTester(ticket);
  }

  /** The operator's service says where the page is. */
  private async openPage(): Promise<void> {
    this.hidePage();
    this.awaitAnswer();
    const { logintesturl, logintestai } = globalData.GlobalData_Modify;
    const code = systemCodes[platform.profile.system];
    const headers = { ...(code && { c_type: code }), ai: String(logintestai ?? '') };
    const answered = this.whileOpen((address: unknown) => {
      if (typeof address !== 'string' || !this.showPage(address)) this.fail(2150013);
    });
    const { status, body } = await platform.get(String(logintesturl ?? ''), headers, answerWithinMs);
    gameLog(`login page: ${status}`);
    answered(status === 200 && recordIn(body)?.data);
  }

  /** False for whatever isn't a page of the web. */
  private showPage(address: string): boolean {
    const { page } = this;
    page?.open(address);
    if (page?.address !== address) return false;
    Object.assign(page.node, platform.view.designSize, { active: true });
    // After a failure it still stands around the notice, which the page now covers.
    this.reveal(this.rangeNode, false);
    this.answered();
    this.say(getStringByTag('LoginPanel_page'));
    return true;
  }

  private hidePage(): void {
    if (this.page) this.page.node.active = false;
  }

  private fail(text: number): void {
    this.answered();
    this.hasFailed = true;
    this.show({ waiting: text });
  }

  private get page(): WebView | null {
    return this.find('page')?.component(WebView) ?? null;
  }
}
