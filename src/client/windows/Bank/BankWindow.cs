/*
 * Runs the bank window: the tabs choose a page, requests go out through the listener, and answers
 * come back through the public methods. Setup has to come first, because ShowPage needs the
 * listener, and it asks for the balances at once. Ask puts up the wait panel before sending, and
 * an answer or the error dialog takes it down. Wait panel and dialogs hang under m_popupRoot,
 * where CheckFocus looks to decide whether the page may react. Frame redraws the balances when the
 * listener's data changes.
 */
using System.Runtime.CompilerServices;
using static yxMobile.CBankWindow;

namespace yxMobile;

/// <summary>The bank: what lies there, paying in, paying out, and what has been moved. While an answer is awaited nothing can be pressed.</summary>
public sealed partial class BankWindow : WindowView
{
    public const string Path = "Bank/BankWindow";

    private readonly Node m_popupRoot;
    private readonly TabBar m_tabControls;
    private readonly BankWindowInfoPanel m_infoControl;

    /// <summary>By <see cref="ControlMode"/>.</summary>
    private readonly Flow[] _pages;
    private IBankWindowEventListener? m_listener;
    private Dialog_Wait? m_loadingPanel;
    private BankWindowDialog? m_dialog;
    private BankInfoDataSet? _shownInfo;
    private long _shownKorb;

    private BankWindow(Node root) : base(root.Window(Texts.BANK_TITLE, WindowSize.Medium, "sign_money"))
    {
        m_popupRoot = root.Add("Popups");
        m_tabControls = Window.Body.Tabs("Tabs", [Texts.BANK_ACCOUNT, Texts.MES_INDEX_BANK_WINDOW_TITLE_CASH_IN, Texts.BANK_CASH_OUT, Texts.BANK_HISTORY]);
        Flow balances = Window.Body.Column("AboveThePages");
        Flow pile = Window.Body.Pile("Pages").Grow();
        // One page for each mode, in the order of the enum's values, so a mode cast to int finds
        // its page. The tab names above must keep the same order.
        _pages = [.. Enum.GetNames<ControlMode>().Select(name => pile.Column(name, Sizes.Wide).Grow())];
        m_infoControl = new(balances, _pages[(int)ControlMode.BankInfo]);
        (m_cashInSlider, _cashInError) = BuildCashPage(_pages[(int)ControlMode.CashIn], Texts.MES_INDEX_BANK_WINDOW_TITLE_CASH_IN);
        (m_cashOutSlider, _cashOutError) = BuildCashPage(_pages[(int)ControlMode.CashOut], Texts.BANK_CASH_OUT);
        // Only paying in needs this: the slider's usual limit of 9999999999 would end too early
        // for the points. Paying out goes to the purse and keeps that limit.
        m_cashInSlider.ToMaxValue = MINIKORBPOINT_FREE_MAX;
        BuildHistory(_pages[(int)ControlMode.History]);
        ShowOnly(ControlMode.BankInfo);
    }

    /// <summary>The pages, in the order of their tabs.</summary>
    public enum ControlMode
    {
        BankInfo, CashIn, CashOut, History
    }

    private enum Error
    {
        /// <summary>
        /// OpenErrorDialog shows the number in brackets, SetupCashIn as (3), so a changed value
        /// changes what a reported number means.
        /// </summary>
        Refused = 0, UpdateBankInfo = 1, UpdateHistory = 2, SetupCashIn = 3, SetupCashOut = 4, CashInWithoutInfo = 5, CashOutWithoutInfo = 6,
        InvalidViewCashIn = 7, InvalidViewCashOut = 8
    }

    /// <summary>
    /// The chosen tab is the mode itself, so an answer that comes late is compared with the page
    /// the player sees now.
    /// </summary>
    private ControlMode m_mode => (ControlMode)m_tabControls.Chosen;

    public void Setup(IBankWindowEventListener listener)
    {
        m_listener = listener;
        // Coming back to the first tab shows the known balances without a request; GoToBankInfo
        // and the end of Setup are what ask.
        m_tabControls.OnChange.Add(() => ShowPage(asks: false));
        Window.Title!.Clickable().OnClick.Add(GoToBankInfo);
        Window.Focus.First = m_tabControls[0].Ground.Node; // keys would begin at the title
        Window.OnBack.Set(GoToBankInfo); // in place of the way back to the menu
        ShowPage(asks: true);
    }

    public void UpdateBankInfo(BankInfoDataSet bankInfo)
    {
        // The wait ends on whatever page the player is. The rates are written only on the first
        // page, while Frame looks after the balances.
        Unlock();
        if (m_mode == ControlMode.BankInfo)
        {
            m_infoControl.UpdateContents(bankInfo);
        }
    }

    /// <summary>Only when no dialog is up and no answer is awaited.</summary>
    public override bool CheckFocus()
    {
        // Goes through the nodes rather than m_dialog, because the wait panel is here too. A
        // hidden popup does not count.
        foreach (Node popup in m_popupRoot.Children)
        {
            if (popup.Active)
            {
                return false;
            }
        }

        // Before Setup there is no listener; null is not true, so this part then does not stand in
        // the way.
        return m_listener?.IsOpenedErrorDialog != true && base.CheckFocus();
    }

    /// <summary>
    /// Runs when the module is loaded, so the path is known before anyone opens the window. The
    /// constructor is private, and this is where it is called.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new BankWindow(root)));

    /// <summary>The balances follow what the layer knows.</summary>
    protected override void Frame()
    {
        CheckView(m_cashInSlider, _cashInError, Error.InvalidViewCashIn);
        CheckView(m_cashOutSlider, _cashOutError, Error.InvalidViewCashOut);
        // Notices a new object, and also a new total inside the same one: 500 that becomes 400 is
        // redrawn. As long as both are null nothing is drawn.
        if (!ReferenceEquals(_shownInfo, m_listener?.BankInfo) || _shownInfo is { } info && _shownKorb != info.m_miniKorbPoint.total)
        {
            _shownInfo = m_listener?.BankInfo;
            _shownKorb = _shownInfo?.m_miniKorbPoint.total ?? 0;
            m_infoControl.UpdateMoneyInfo(_shownInfo);
        }
    }

    /// <summary>Asks the server again, wherever the player is.</summary>
    private void GoToBankInfo()
    {
        // The title and the way back both lead here, so neither can leave a page while a dialog or
        // the wait panel is up.
        if (!CheckFocus())
        {
            return;
        }

        m_tabControls.Chosen = (int)ControlMode.BankInfo;
        ShowPage(asks: true);
    }

    /// <param name="asks">The first page is shown with what the server says now, not with what is known.</param>
    private void ShowPage(bool asks)
    {
        ShowOnly(m_mode);
        string title = Texts.BANK_TITLE;
        Window.Title!.Text = m_mode == ControlMode.BankInfo ? title : $"{title} › {m_tabControls[m_tabControls.Chosen].Text.Text}";
        Window.HasBack = m_mode != ControlMode.BankInfo;
        // The two paying pages show their own balances beside the slider, so the row above them is
        // hidden there.
        m_infoControl.SetShown(m_mode is ControlMode.BankInfo or ControlMode.History);
        switch (m_mode)
        {
            case ControlMode.BankInfo when asks:
                Ask(m_listener!.UpdateBankInfo, Error.UpdateBankInfo);
                break;
            // When nothing is known yet, no case matches and the page keeps its present texts.
            case ControlMode.BankInfo when m_listener?.BankInfo is { } info:
                m_infoControl.UpdateContents(info);
                break;
            case ControlMode.CashIn:
                UpdateCashInView();
                break;
            case ControlMode.CashOut:
                UpdateCashOutView();
                break;
            case ControlMode.History:
                // Clears the last visit's rows, so they are not taken for the new answer during
                // the wait.
                ResetHistoryListItems();
                Ask(m_listener!.UpdateHistory, Error.UpdateHistory);
                break;
        }
    }

    private void ShowOnly(ControlMode mode)
    {
        foreach ((int index, Flow page) in _pages.Index())
        {
            page.SetShown(index == (int)mode);
        }
    }

    private void Ask(Func<bool> request, Error refused)
    {
        // Locks before sending: an answer given within the call would otherwise unlock too early,
        // and the panel put up afterwards would stay.
        Lock();
        // False means that the request was refused, so the error dialog ends the wait here.
        if (!request())
        {
            OpenErrorDialog(refused);
        }
    }

    private void Lock()
    {
        // Closes a panel that is still up; otherwise its reference would be overwritten and Unlock
        // could no longer reach it.
        Unlock();
        m_loadingPanel = Dialog_Wait.CreateWindow(m_popupRoot);
        m_loadingPanel.SetLoopText(Texts.MES_INDEX_SP_03114);
    }

    private void Unlock()
    {
        m_loadingPanel?.Close();
        m_loadingPanel = null;
    }

    private BankWindowDialog CreateDialog(BankWindowDialog.DialogType type, long value = 0)
    {
        // There is one dialog at a time, and m_dialog names it. A new one takes the place of the
        // old, whose actions go with it.
        CloseDialog();
        m_dialog = Popups.Open<BankWindowDialog>(m_popupRoot, BankWindowDialog.Path, Sizes.WindowDepth);
        m_dialog.Setup(type, value);
        return m_dialog;
    }

    private void CloseDialog()
    {
        ZQUITools.DestroyGameObject(m_dialog);
        m_dialog = null;
    }

    /// <summary>Closing it closes the bank.</summary>
    /// <param name="slider">Whose amounts are wrong; null when that is not the reason.</param>
    private void OpenErrorDialog(Error error, BankWindowMoneySlider? slider = null)
    {
        Unlock();
        BankWindowDialog dialog = CreateDialog(BankWindowDialog.DialogType.Error);
        dialog.Say($"{Texts.MES_INDEX_PT_RECRUIT_REGISTER_ERROR}@n({(int)error})");
        dialog.AddSubMessage(slider is null ? "" : $"{slider.Dump()}@n{m_listener!.Dump()}");
        dialog.SetButtonAction(BankWindowDialog.BUTTON_INDEX_CLOSE, () =>
        {
            CloseDialog();
            m_listener!.Close();
        });
    }
}
