namespace yxMobile;

/// <summary>The bank's logic: it keeps what the server told last, and has one request under way at a time.</summary>
public sealed partial class CBankWindow() : WindowLayer<BankWindow>(GameDataSet.CTRLMODE_BANK_WINDOW, "CBankWindow"), CBankWindow.IBankWindowEventListener
{
    /// <summary>The banker; below 0 when the menu opened the bank. Set by the opener.</summary>
    public int m_npcId;

    private readonly AnswerWait _wait = new();
    private readonly List<HistoryData> m_lastHistoryList = [];
    private BankWindowDialog? m_errorDialog;

    /// <summary>What the view may ask for. Each answers false when nothing was sent.</summary>
    public interface IBankWindowEventListener
    {
        /// <summary>Null before the first answer.</summary>
        BankInfoDataSet? BankInfo { get; }

        bool IsOpenedErrorDialog { get; }

        void Close();

        bool UpdateBankInfo();

        /// <summary>From the bank into the purse.</summary>
        bool CashOut(long totalMiniKorbPoint);

        /// <summary>From the purse into the bank.</summary>
        bool CashIn(long freeMiniKorb);

        bool UpdateHistory();

        /// <summary>The balances of the last answer, for whoever looks into an error.</summary>
        string Dump();
    }

    public BankInfoDataSet? BankInfo { get; private set; }

    public bool IsOpenedErrorDialog => m_errorDialog.Live();

    /// <summary>The world is set up anew.</summary>
    public void cleanup()
    {
        closeLayer();
        CloseErrorDialog();
    }

    public void Close() => closeLayer();

    public bool UpdateBankInfo() => Ask(() => Requests.clientBankInfoRequest(m_npcId));

    public bool CashOut(long totalMiniKorbPoint) => Command(SendMessage.BankCommandId.CASH_OUT, totalMiniKorbPoint);

    public bool CashIn(long freeMiniKorb) => Command(SendMessage.BankCommandId.CASH_IN, freeMiniKorb);

    public bool UpdateHistory() => Command(SendMessage.BankCommandId.HISTORY, 0);

    public string Dump() => BankInfo is { } info ? $"---{Write(info.m_miniKorb)}{Write(info.m_miniKorbPoint)}" : "";

    protected override BankWindow Open(int param)
    {
        ClearCacheData();
        BankWindow view = OpenTemplate(BankWindow.Path);
        view.Setup(this);
        return view;
    }

    protected override void Closed()
    {
        _wait.End();
        CloseErrorDialog();
        ClearCacheData();
    }

    private static string Write(MiniKorbPair money) => $"@nF:{money.m_free} P:{money.m_paid} T:{money.total}";

    private bool Command(SendMessage.BankCommandId command, long amount) => Ask(() => Requests.clientBankCommandRequest(m_npcId, command, amount));

    private bool Ask(Func<bool> send) => _wait.Start(send, late: () => setNetResult(NET_RESULT_TIMEOUT));

    private void ClearCacheData()
    {
        BankInfo = null;
        m_lastHistoryList.Clear();
    }

    private void CloseErrorDialog()
    {
        ZQUITools.DestroyGameObject(m_errorDialog);
        m_errorDialog = null;
    }

    /// <summary>What the bank knows of the account, and its rates.</summary>
    public sealed class BankInfoDataSet
    {
        /// <summary>The purse, the Kx, and what lies in the bank.</summary>
        public MiniKorbPair m_miniKorb, m_miniKorbPoint;
        public MiniKxPair m_miniKxPoint;

        public long m_kxToMiniKx, m_importKxToMiniKx, m_korbToMiniKorb, m_importKorbToMiniKorb, m_exportKorbFromMiniKorb;

        /// <summary>Fees, in ten-thousandths of the rate.</summary>
        public int m_importKxCommission, m_importKorbCommission, m_exportKorbCommission;
    }

    /// <summary>Money that came into the bank or left it.</summary>
    public sealed class HistoryData
    {
        public MoneyType m_moneyType;
        public CashOpType m_cashOpType;

        /// <summary>Local time.</summary>
        public DateTime m_dateTime;

        /// <summary>How much was moved, and what was there afterwards.</summary>
        public long m_freePoint, m_paidPoint, m_nowFreePoint, m_nowPaidPoint;
    }

    public enum MoneyType
    {
        Unknown, MiniKx, MiniKorb
    }

    public enum CashOpType
    {
        Unknown, CASH_OUT, CASH_IN, OP_CASH_IN, OP_GACHA_CASH_IN, OP_REWARD_AD_CASH_IN
    }
}
