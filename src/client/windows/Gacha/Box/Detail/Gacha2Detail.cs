/*
 * Shows the page of one box and switches between waiting, facts and a failure text. SetParam takes
 * the chosen box, enters Loading and requests what is missing. The answers arrive through
 * SetGachaLeft or ReceiveGachaDetail, which fill the page and enter Information; ShowKnown is the
 * way out when no answer came. ChangeState alone decides which of the displays is seen. The
 * methods for draws and web pages work on the same m_gachaInfo, so they concern the box shown
 * last.
 */
using System.Globalization;

namespace yxMobile;

/// <summary>The page of one box: until when it is open, how much is left, what draws cost, its notes and its prizes.</summary>
public sealed partial class Gacha2Detail : Behaviour
{
    private const int PlayButtons = 3, BannerWidth = 616, BannerHeight = 110;

    private readonly Gacha2WindowController m_owner;
    private readonly Gacha2Banner m_image;
    private readonly Flow m_kurukuru, m_information;
    private readonly Label m_periodInfo, m_leftCountInfo;
    private readonly Gacha2PlayButtonItem[] m_playButtonList;
    private readonly Button m_receiveButton, m_attentionButton, m_lawButton;
    private readonly Label _failed;
    /// <summary>
    /// Runs from the request for the counts until the answer, another box or the end of the page.
    /// Each of these ends it, so that its late callback cannot bring back an old box.
    /// </summary>
    private readonly AnswerWait _counts = new();
    /// <summary>
    /// Null until the first SetParam, and never null again after it.
    /// </summary>
    private Gacha2Info? m_gachaInfo;
    private State m_state;

    /// <summary>Gets the focus when the page is filled the next time.</summary>
    private Node? _nextFocus;

    private Gacha2Detail(Flow paper, Gacha2WindowController owner)
    {
        m_owner = owner;
        // Waiting flame, failure text and information share this pile, and are shown and hidden in
        // turn.
        Flow pile = paper.Pile("Page").Grow();
        m_kurukuru = pile.Column("Waiting").Holding(Pivot.Centre).Aligned(Pivot.Centre);
        m_kurukuru.Icon("Flame", "emblem", Sizes.Slot).Node.Add<WaitingFlame>();
        m_kurukuru.SetShown(false); // until a box is chosen
        _failed = pile.Paragraph("Failed", Texts.GACHA2_NOT_LOADED, tone: Tone.Second).Aligned(Pivot.Centre);
        _failed.SetShown(false);
        m_information = pile.Column("Information", Sizes.Wide);
        m_image = new(m_information, BannerWidth, BannerHeight);
        Flow facts = m_information.Row("Facts", Sizes.Wide);
        m_periodInfo = facts.Text("Period", tone: Tone.Second).Grow();
        facts.Text("LeftCaption", Texts.GACHA2_LEFT, tone: Tone.Second);
        m_leftCountInfo = facts.Text("Left");
        Flow plays = m_information.Row("Plays", Sizes.Wide);
        m_playButtonList = [.. Enumerable.Range(0, PlayButtons).Select(i => new Gacha2PlayButtonItem(plays, $"Play{i}", OnClickedPlayButton))];
        m_information.Space();
        m_receiveButton = m_information.Row("Prizes").Button("Receive", Texts.MES_INDEX_GACHA2_TITLE_TEMPSTORAGE, icon: "glyph_gift");
        m_receiveButton.OnClick.Add(TapOperationButton);
        Flow pages = m_information.Row("Pages", Sizes.Base);
        m_attentionButton = pages.Button("Notes", Texts.MES_INDEX_GACHA2_NOTES, height: Sizes.SmallButton);
        m_attentionButton.OnClick.Add(TapAttentionButton);
        pages.Button("Rates", Texts.GACHA2_RATES, height: Sizes.SmallButton).OnClick.Add(TapRatio);
        pages.Button("History", Texts.GACHA2_HISTORY, height: Sizes.SmallButton).OnClick.Add(TapHistory);
        m_lawButton = pages.Button("Law", Texts.GACHA2_LAW, height: Sizes.SmallButton);
        m_lawButton.OnClick.Add(TapTokutei);
        m_information.SetShown(false);
    }

    /// <summary>
    /// Loading shows the flame and Information the facts; the other states show neither.
    /// </summary>
    public enum State
    {
        NoData, Loading, Information, Dialog, Exit
    }

    public State CurrentState => m_state;

    /// <summary>The first draw that the player can pay, or else what is there besides.</summary>
    public Node DefaultFocus => Array.Find(m_playButtonList, static play => play.IsEnabled)?.Node ?? (m_receiveButton.IsEnabled ? m_receiveButton : m_attentionButton).Node;

    public static Gacha2Detail Create(Flow paper, Gacha2WindowController owner) => paper.Node.Add(new Gacha2Detail(paper, owner));

    /// <returns>False while the details of the box are still on their way.</returns>
    public bool SetParam(Gacha2Info info)
    {
        // Must be read before the next line sets the field.
        bool isFirst = m_gachaInfo is null;
        m_gachaInfo = info;
        _counts.End(); // of the box before
        // Set directly, without ChangeState, so that the change to Loading below is carried out
        // even when the page was loading already.
        m_state = State.NoData;
        ChangeState(State.Loading);
        if (isFirst)
        {
            return false; // the server sends them behind the list
        }

        if (m_owner.IsLoadedGachaDetail(info))
        {
            // The details are known, but the counts may have changed since, so only those are
            // requested. The page stays in Loading until SetGachaLeft is called or the wait runs
            // out.
            Requests.clientBoxGachaLeftInfoRequest(info.gachaId);
            // The callback holds on to this box, and shows it with the counts known before.
            _counts.Begin(late: () => ShowKnown(info));
            Game.m_userActionLog.addUserActionLogKpiBoxGacha(info.gachaId, UserActionLog.KpiBoxGacha.GACHA_DETAIL, 1);
            return true;
        }

        Requests.clientBoxGachaDetailRequest(info.gachaId);
        return false;
    }

    public void SetGachaLeft(int leftGachaNum, int leftPrizeNum)
    {
        // The answer is here, so the late callback must not follow it.
        _counts.End();
        if (m_gachaInfo is { } info)
        {
            (info.leftGachaNum, info.leftPrizeNum) = (leftGachaNum, leftPrizeNum);
            // The whole page is filled again, not just the count, because the draw buttons and the
            // prize button depend on these numbers.
            ReceiveGachaDetail(info);
            // The remembered button gets the focus only if it can be reached now; null leaves the
            // choice to the owner. It is cleared afterwards, so it serves for one filling.
            m_owner.SetFocusDetail(TouchArea.IsOpen(_nextFocus) ? _nextFocus : null);
            _nextFocus = null;
        }
    }

    /// <summary>After an error, or without an answer: what was loaded before, or that nothing was.</summary>
    public void ShowKnown(Gacha2Info info)
    {
        // Older details are better than none: counts and prices stay as they were last received.
        if (info.isLoadedDetail)
        {
            ReceiveGachaDetail(info);
            m_owner.SetFocusDetail(currentKey: null);
            return;
        }

        ChangeState(State.NoData);
        // Has to come after ChangeState, which hides this text whenever the state changes.
        _failed.SetShown(true);
    }

    public void ReceiveGachaDetail(Gacha2Info info)
    {
        m_gachaInfo = info;
        // Filled before it is shown, so the texts of the box before do not appear. When the state
        // is Information already, ChangeState does nothing, and this call alone refreshes the
        // page.
        SetParamDetail(info);
        ChangeState(State.Information);
    }

    public void ChangeState(State state)
    {
        // The same state again changes nothing, so a failure text that is showing stays.
        if (m_state != state)
        {
            m_state = state;
            _failed.SetShown(false);
            ShowNetworking(state == State.Loading);
            ShowInformation(state == State.Information);
        }
    }

    public void ShowInformation(bool show) => m_information.SetShown(show);

    public void ShowNetworking(bool show) => m_kurukuru.SetShown(show);

    /// <summary>Also when the page must be loaded first.</summary>
    public void FocusOperationButton()
    {
        m_receiveButton.Node.Get<ZQUIKeyNavigation>()?.SetFocus();
        // Remembered as well, because a page still loading is filled later, and SetGachaLeft then
        // sets the focus once more.
        _nextFocus = m_receiveButton.Node;
    }

    /// <summary>
    /// The button for the law's notice appears only when the application's language is Japanese.
    /// </summary>
    protected override void Started() => m_lawButton.SetShown(BootOption.m_appliLanguage == "ja");

    /// <summary>
    /// Otherwise the late callback could still reach the page after its end.
    /// </summary>
    protected override void Destroyed() => _counts.End();

    private void SetParamDetail(Gacha2Info info)
    {
        m_image.SetGachaBannerInfo(Gacha2Banner.BannerType.Detail, info);
        DateTime now = DateTime.Now;
        m_periodInfo.Text = PeriodOf(info.endDate);
        // Tells when the count was taken, by the device's local clock: at five past nine the parts
        // are "09" and "05".
        string asOf = Texts.MES_INDEX_GACHA2_INFO_UPDATE.Replace("<HOUR>", TwoDigits(now.Hour)).Replace("<MINUTE>", TwoDigits(now.Minute));
        m_leftCountInfo.Text = $"{UIUtility.GetNumberInsertCommma(info.leftGachaNum)}{Texts.MES_INDEX_COMMON_COUNT_SUFFIX}  {asOf}";
        for (int i = 0; i < m_playButtonList.Length; i++)
        {
            // The buttons are made once and reused by position. A box with two prices hides the
            // third button, and a fourth price would have none.
            bool isThere = i < info.priceList.Count;
            m_playButtonList[i].SetShown(isThere);
            if (isThere)
            {
                (int draws, int price) = info.priceList.ElementAt(i);
                // CanPlay wants a known currency, enough draws left, enough funds and an end still
                // to come. Ten draws at 300 stay disabled with funds of 250, and also with funds
                // of 500 when just 8 draws are left. The end is compared in Unix seconds, not with
                // the local time used for the text above.
                m_playButtonList[i].SetParam(draws, m_owner.GetCurrencyType(), price, CanPlay(info, draws, price, FundsFor(info), DateTimeOffset.UtcNow.ToUnixTimeSeconds()));
            }
        }

        // Without prizes waiting the button is disabled, and DefaultFocus then falls to the notes
        // button if no draw is possible.
        m_receiveButton.IsEnabled = info.leftPrizeNum > 0;
    }

    /// <summary>What the player can pay with.</summary>
    internal static long FundsFor(Gacha2Info info) => info.priceType == 1 ? Game.m_myStatus.m_miniKxPoint.total : Game.m_myStatus.miniKorbPoint.m_paid;

    /// <param name="now">Unix seconds.</param>
    internal static bool CanPlay(Gacha2Info info, int draws, int price, long funds, long now) =>
        info.priceType is 1 or 2 && info.leftGachaNum >= draws && funds >= price && now < info.endDate;

    /// <param name="end">Unix seconds; a server may write a date beyond all calendars for "never".</param>
    private static string PeriodOf(long end)
    {
        DateTime until = Utilzq3d.FromUnixTime(end);
        // Month and day are written without a leading zero, hour and minute with one.
        return Texts.MES_INDEX_GACHA2_INFO_PERIOD.Replace("<MONTH>", $"{until.Month}").Replace("<DAY>", $"{until.Day}")
            .Replace("<HOUR>", TwoDigits(until.Hour)).Replace("<MINUTE>", TwoDigits(until.Minute));
    }

    /// <summary>
    /// Pads to two digits in every culture: 7 becomes "07", 12 stays "12".
    /// </summary>
    private static string TwoDigits(int number) => number.ToString("00", CultureInfo.InvariantCulture);
}
