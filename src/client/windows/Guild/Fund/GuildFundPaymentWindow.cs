/*
 * Runs the fund page with its three tabs: the explanation, paying in and the history. OnClickTab
 * shows the parts of a tab and prepares the slider or the history. A deposit goes from the slider
 * to AskToDonate, through a confirmation to the server, and ends in recvGuildFundDepositNotify,
 * which takes over both balances and marks the history as out of date. Balances live in the guild
 * window and the player's status, so ShowAmounts must follow a change to either.
 */
namespace yxMobile;

/// <summary>The guild's fund: what it is for, paying into it, and what was done with it.</summary>
public sealed partial class GuildFundPaymentWindow : BaseFrameBehaviour
{
    /// <summary>
    /// Must keep the order of the captions given to page.Tabs, as positions are translated through
    /// it. The enum's own values do not serve for that: Info is at position 0 but has the value 2.
    /// </summary>
    private static readonly TabMode[] s_tabs = [TabMode.Info, TabMode.CashIn, TabMode.History];

    private readonly GuildWindow m_guildWindow;
    private readonly TabBar m_tabs;
    private readonly Flow _amounts, _info, _history;
    private readonly Label m_miniKorbLabel, m_totalLabel;
    private readonly BankWindowMoneySlider m_slider;

    /// <summary>Null before the window has heard of any keys.</summary>
    private MultiKeyInput? m_multiKeyInput;
    private GuildFundBuyConfirmDialog? m_confirmDialog;
    /// <summary>
    /// The amount last chosen on the slider, kept for the success message because the notification
    /// does not read one from the server.
    /// </summary>
    private long m_miniKorbDonation;

    internal GuildFundPaymentWindow(Flow page, GuildWindow window)
    {
        m_guildWindow = window;
        m_tabs = page.Tabs("Tabs", [Texts.GUILD_ABOUT_FUND, Texts.MES_INDEX_GUILD_FUND_DONATE_TITLE, Texts.BANK_HISTORY]);
        _amounts = page.Row("Amounts", Sizes.Group);
        m_miniKorbLabel = Amount(_amounts, "Own", Texts.MES_INDEX_GUILD_FUND_DONATE_BALANCE_LABEL);
        m_totalLabel = Amount(_amounts, "Total", Texts.GUILD_FUND);
        Flow pages = page.Pile("TabPages").Grow();
        _info = pages.Column("Info").On(Ground.Paper).Aligned(Pivot.Top);
        _info.Paragraph("Text", FormatTextCodeToUICode.ConvertToUICode(Texts.GUILD_FUND_HELP));
        m_slider = BankWindowMoneySlider.Create(pages, "CashIn", Texts.MES_INDEX_GUILD_FUND_DONATE_TITLE, Texts.HINT_BACK);
        _history = pages.Column("History").Grow();
        BuildHistory(_history);
        // Subscribed last, when all parts that OnClickTab touches exist.
        m_tabs.OnChange.Add(() => OnClickTab(s_tabs[m_tabs.Chosen]));
    }

    public enum TabMode
    {
        CashIn, History, Info, Undefined
    }

    private GuildWindow.GuildInfo Info => m_guildWindow.m_guildInfo;

    public override bool CheckFocus() => !m_confirmDialog.Live();

    public void initialize()
    {
        // An empty history is asked for at once, even though the page opens on another tab.
        if (m_fundHistoryDataList.Count == 0)
        {
            isHistoryUpdate = true;
            RequestHistory();
        }

        m_miniKorbDonation = 0;
        ShowAmounts();
        m_tabs.Chosen = Array.IndexOf(s_tabs, TabMode.Info);
        // Called outright, so the right parts show even if setting Chosen raises no change.
        OnClickTab(TabMode.Info);
    }

    /// <summary>
    /// Only the first keys are kept; later calls change nothing.
    /// </summary>
    public void keyEventProceed(MultiKeyInput keys) => m_multiKeyInput ??= keys;

    public void OnClickTab(TabMode mode)
    {
        _amounts.SetShown(mode != TabMode.CashIn); // the slider shows where the money goes
        _info.SetShown(mode == TabMode.Info);
        _history.SetShown(mode == TabMode.History);
        // Until keyEventProceed has supplied keys, the slider stays hidden even on its own tab.
        m_slider.SetShown(mode == TabMode.CashIn && m_multiKeyInput is not null);
        if (mode == TabMode.CashIn)
        {
            SetupSlider();
        }
        else if (mode == TabMode.History)
        {
            RequestHistory();
        }
    }

    public void recvGuildFundDepositResult(BinaryAdapter body) => TakeResult(body.readInt32());

    public void recvGuildFundDepositNotify(BinaryAdapter body)
    {
        int result = body.readInt32();
        m_guildWindow.CloseWaitDialog();
        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(result);
            return;
        }

        Info.guildMiniKorb = body.readInt64();
        // Arguments are evaluated in the order written, so the free amount is read before the paid
        // one. Swapping them would mix up the two balances.
        Game.m_myStatus.SetMiniKorb(new(free: body.readInt64(), paid: body.readInt64()));
        ShowAmounts();
        m_guildWindow.OpenResultDialogMessage01(
            Texts.MES_INDEX_GUILD_FUND_DONATE_DIALOG_OK.Replace("{0}", UIUtility.GetNumberInsertCommma(m_miniKorbDonation)));
        // The deposit changes the guild's data and adds to its history, so both are marked for
        // loading again; the history is asked for when its tab is next opened.
        m_guildWindow.m_guildInfoWindow.isGuildInfoUpdate = isHistoryUpdate = true;
        // Starts the slider again from the balance that was just set.
        SetupSlider();
    }

    private static Label Amount(Flow amounts, string name, string caption)
    {
        const int CoinSize = 28;
        Flow line = amounts.Row(name, Sizes.Small).On(Ground.Well).Grow();
        line.Text("Caption", caption, tone: Tone.Second).Grow();
        line.Icon("Currency", size: CoinSize).Node.Add<CurrencyIcon>().currencyType = UIUtility.CurrencyType.MKORB_GUILD;
        return line.Text("Value", style: TextStyle.Title);
    }

    private void ShowAmounts()
    {
        m_miniKorbLabel.Text = $"{Game.m_myStatus.m_miniKorb.total}";
        m_totalLabel.Text = UIUtility.GetNumberInsertCommma(Info.guildMiniKorb);
    }

    /// <summary>
    /// Reads the player's balance at the time of the call, so it has to run again after each
    /// change. The slider reports back to AskToDonate.
    /// </summary>
    private void SetupSlider() => m_slider.Setup(Texts.MES_INDEX_GUILD_FUND_DONATE_BALANCE_LABEL, Texts.MES_INDEX_GUILD_FUND_DONATE_TOTAL_LABEL,
        from: Game.m_myStatus.m_miniKorb.total, to: 0, UIUtility.CurrencyType.MKORB_POINT_TOTAL, UIUtility.CurrencyType.MKORB_GUILD, AskToDonate);

    private void AskToDonate(bool isOk, long amount)
    {
        // Backing out of the slider leads to the first tab; Chosen moves the bar and OnClickTab
        // the content.
        if (!isOk)
        {
            m_tabs.Chosen = Array.IndexOf(s_tabs, TabMode.Info);
            OnClickTab(TabMode.Info);
            return;
        }

        // Stored before the player confirms, so it also changes when the donation is then
        // declined. The request uses the captured amount instead.
        m_miniKorbDonation = amount;
        m_confirmDialog = GuildFundBuyConfirmDialog.Create(m_guildWindow.popupRoot);
        m_confirmDialog.open(Texts.MES_INDEX_GUILD_FUND_DONATE_TITLE, Texts.MES_INDEX_GUILD_FUND_DONATE_DIALOG, amount, isDecided =>
        {
            if (isDecided)
            {
                Requests.clientGuildFundDepositRequest(Info.guildId, amount);
                // Closed by recvGuildFundDepositNotify, whether the deposit worked or not.
                m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_CONNECT_AUTH_CONNECTING);
            }
        });
    }

    /// <summary>
    /// Shared by the deposit and history results. A 1 needs no action, since the notification
    /// brings the data.
    /// </summary>
    private void TakeResult(int result)
    {
        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(Texts.MES_INDEX_GACHA2_DESC_ERROR_NETWORKERROR, result);
        }
    }
}
