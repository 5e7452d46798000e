/*
 * Keeps the fund's history and shows it five entries at a time. RequestHistory asks the server if
 * isHistoryUpdate is set and otherwise shows the first page of what is known. The notification
 * replaces m_fundHistoryDataList, updates the balance and opens page one through
 * OnClickHistoryPager, which fills the fixed rows. BuildHistory must have run before that, as it
 * creates the rows and pagers.
 */
namespace yxMobile;

/// <summary>What came into the fund and what it was used for, in pages.</summary>
public sealed partial class GuildFundPaymentWindow
{
    /// <summary>
    /// HistoryLimit is both the number of entries asked for and the base for the pagers, 30 / 5 =
    /// 6. The division drops a remainder, so it should stay a multiple of HISTORY_DISP_MAX.
    /// </summary>
    private const int HISTORY_DISP_MAX = 5, HistoryLimit = 30, NoGuild = -110;

    private readonly List<GuildFundHistoryListItem> _rows = [];
    private readonly List<BankWindowHistoryPager> _pages = [];
    private readonly List<FundHistoryData> m_fundHistoryDataList = [];
    private Label _noHistory = null!;
    /// <summary>
    /// True when the known entries may be out of date; only a history that was read successfully
    /// lowers it.
    /// </summary>
    private bool isHistoryUpdate;

    /// <summary>
    /// The uses from 10 to 40 have the numbers of FundType, and OperationOf looks up their names by
    /// number.
    /// </summary>
    public enum OperationType
    {
        Deposit = 1, UseMemberMax = 10, UseSubMasterMax = 20, UsetGuildName = 30, UseGuildIcon = 40,

        /// <summary>Given by the operator of the game.</summary>
        AdminComp = 1001,

        /// <summary>Taken back by the operator.</summary>
        AdminRecl = 1002
    }

    /// <summary>
    /// Rounds up: 11 entries give (11 + 4) / 5 = 3 pages. The lower bound of 1 keeps the first
    /// pager usable for an empty history.
    /// </summary>
    private int PageCount => Math.Max((m_fundHistoryDataList.Count + HISTORY_DISP_MAX - 1) / HISTORY_DISP_MAX, 1);

    public void OnClickHistoryPager(BankWindowHistoryPager pager)
    {
        if (pager.Index > PageCount)
        {
            return;
        }

        for (int i = 0; i < HISTORY_DISP_MAX; i++)
        {
            // Pager indexes start at 1, so page 2 shows entries 5 to 9. Places past the end give
            // null, which clears rows left over from a fuller page.
            if (m_fundHistoryDataList.ElementAtOrDefault(HISTORY_DISP_MAX * (pager.Index - 1) + i) is { } entry)
            {
                _rows[i].SetData(entry);
            }
            else
            {
                _rows[i].ResetData();
            }
        }

        _noHistory.SetShown(m_fundHistoryDataList.Count == 0);
        _pages.ForEach(other => other.SetEnabled(other.Index <= PageCount));
        pager.Open();
    }

    public void recvGuildFundHistoryResult(BinaryAdapter body) => TakeResult(body.readInt32());

    public void recvGuildFundHistoryNotify(BinaryAdapter body)
    {
        int result = body.readInt32();
        m_guildWindow.CloseWaitDialog();
        // Emptied before the result is checked, so after a failure no old entries remain and
        // initialize will ask again.
        m_fundHistoryDataList.Clear();
        if (result == NoGuild)
        {
            return;
        }

        if (result != 1)
        {
            m_guildWindow.OpenErrorDialog(result);
            return;
        }

        foreach (FundHistoryData entry in body.ReadList(body.readInt32(), body => body.ReadBlock(ReadEntry)) ?? [])
        {
            // Entries of an unknown kind have to be read like the others to reach the balance
            // behind them, and are dropped only here.
            if (entry.m_operation is not null)
            {
                m_fundHistoryDataList.Add(entry);
            }
        }

        Info.guildMiniKorb = body.readInt64();
        ShowAmounts();
        isHistoryUpdate = false;
        OnClickHistoryPager(_pages[0]);
    }

    private void BuildHistory(Flow page)
    {
        Flow lines = page.Column("Movements", Sizes.RowGap).Grow();
        _noHistory = lines.Paragraph("Empty", Texts.GUILD_NO_HISTORY, tone: Tone.Second);
        for (int i = 0; i < HISTORY_DISP_MAX; i++)
        {
            _rows.Add(new(lines));
        }

        Flow foot = page.Row("Pager", Sizes.Small);
        // All pagers are made at once; OnClickHistoryPager later disables those beyond PageCount.
        for (int i = 1; i <= HistoryLimit / HISTORY_DISP_MAX; i++)
        {
            _pages.Add(new(foot, i, OnClickHistoryPager));
        }
    }

    /// <summary>Asks for it when something has been done since, else shows what is known.</summary>
    private void RequestHistory()
    {
        if (!isHistoryUpdate)
        {
            OnClickHistoryPager(_pages[0]);
            return;
        }

        // While the answer is awaited neither old rows nor the note about an empty history may
        // show, as both could be wrong.
        _rows.ForEach(static row => row.ResetData());
        _noHistory.SetShown(false);
        // Without guild information nothing is sent and the flag stays up, so a later call tries
        // again.
        if (Game.m_myStatus.isGuildInfo())
        {
            Requests.clientGuildFundHistoryRequest(Game.m_myStatus.guildId, HistoryLimit);
            m_guildWindow.OpenWaitDialogMessage(Texts.MES_INDEX_GUILD_FUND_CONNECTING);
        }
    }

    /// <summary>
    /// The reads follow the order of the message: time, account, amount, and last the kind as a
    /// 16-bit number.
    /// </summary>
    private FundHistoryData ReadEntry(BinaryAdapter body)
    {
        DateTime date = Utilzq3d.FromUnixTime(body.readInt64());
        string account = body.readSz2();
        long amount = body.readInt64();
        return new(date, account, amount, OperationOf((OperationType)body.readInt16()));
    }

    /// <returns>Null for a use of the fund that this client does not know.</returns>
    private OperationData? OperationOf(OperationType type)
    {
        switch (type)
        {
            case OperationType.AdminRecl:
                return new(Texts.MES_INDEX_GUILD_FUND_DONATE_OPERATION_TYPE_ADMIN_RECL, UIUtility.CurrencyType.MKORB_GUILD, Tone.Bad);
            case OperationType.AdminComp:
                return new(Texts.MES_INDEX_GUILD_FUND_DONATE_OPERATION_TYPE_ADMIN_COMP, UIUtility.CurrencyType.MKORB_GUILD, Tone.Main);
            case OperationType.Deposit:
                return new(Texts.MES_INDEX_BANK_WINDOW_TITLE_CASH_IN, UIUtility.CurrencyType.MKORB_POINT_TOTAL, Tone.Main);
            default:
                // A use is named after its item, so 10 looks up the item name for number 10. If
                // none is found, the null makes the notification leave the entry out.
                string name = m_guildWindow.m_guildInfoWindow.getGuildFundItemName((int)type);
                return name.Length == 0 ? null
                    : new(Texts.MES_INDEX_GUILD_FUND_DONATE_OPERATION_TYPE_USE_FUND + name, UIUtility.CurrencyType.MKORB_GUILD, Tone.Bad);
        }
    }

    /// <summary>What was done, as a row shows it.</summary>
    public sealed record OperationData(string m_oprationLabel, UIUtility.CurrencyType m_currencyType, Tone m_color);

    /// <param name="m_date">Local time.</param>
    /// <param name="m_accountName">Who did it.</param>
    public sealed record FundHistoryData(DateTime m_date, string m_accountName, long m_miniKorb, OperationData? m_operation);
}
