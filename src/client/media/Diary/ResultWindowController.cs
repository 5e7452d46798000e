/*
 * Shows the day's records in a window that stays hidden until the portal's answer about the
 * player's rank is in or has failed. Register supplies the template that Open instantiates, and
 * the constructor builds the hidden window with its rows. Started then launches the request and
 * the background; when the request ends, the coroutine stores the figures, fills the rows and
 * opens the window. A tap on the button only sets a flag, which the owner polls through
 * IsTapTitleButton.
 */
using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace yxMobile;

/// <summary>The table of the day's records, over a dark picture of where the player was.</summary>
public sealed partial class ResultWindowController : Behaviour
{
    public const string Path = "prefabs/orvLUMO/Result/ResultWindow";

    private const int Success = 1;
    private const float Smallest = 0.1f, OpeningSeconds = 0.2f, DarkeningSeconds = 1;
    private const int Width = 760, Height = 500, TableWidth = 680, TableHeight = 300, RowGap = 8;

    /// <summary>
    /// One row for each eRecordPart, at the index that equals the part's value.
    /// </summary>
    private readonly ResultRecordItem[] m_recordItemList;
    private readonly ScrollView m_scrollView;
    private readonly Picture m_bgTexture;
    private readonly Node m_mainWindow;

    private bool m_isTapTitleButton;

    private ResultWindowController(Node root)
    {
        root.GetOrAdd<Panel>();
        m_bgTexture = root.Add("Background").Picture(null);
        m_mainWindow = root.Add("Window");
        m_mainWindow.PaperPanel(Width, Height, depth: 1);
        m_mainWindow.Text("Title", Texts.DIARY_TITLE, TextStyle.Title, Tones.OnPaper.Title, 0, Height / 2 - 44);
        m_scrollView = m_mainWindow.ScrollArea<ScrollView>("Table", 0, 16, TableWidth, TableHeight, onPaper: true, depth: 2);
        // The icons stand in the order of eRecordPart. Create receives this window while the array
        // is still unassigned, so it must not call RepositionTable.
        m_recordItemList = [.. from icon in (string[])["glyph_sword-cross", "glyph_treasure-chest", "glyph_star", "glyph_information"]
                               select ResultRecordItem.Create(this, m_scrollView.Node.Add($"Record {icon}"), icon, TableWidth)];
        Button title = m_mainWindow.TextButton("TitleButton", Texts.DIARY_TO_TITLE, ButtonKind.Yes, 0, 52 - Height / 2, 260, TapTitleButton, depth: 4);
        root.Add(new FocusScope { First = title.Node });
        m_mainWindow.Active = false;
    }

    /// <summary>0 until the portal has told it.</summary>
    public int gainPointRanking { get; private set; }

    /// <summary>The small currency, given and bought.</summary>
    public int myMiniKorb { get; private set; }

    public int killEnemy { get; private set; }

    public int gainItem { get; private set; }

    /// <summary>Reading clears it.</summary>
    public bool IsTapTitleButton
    {
        // Reading has a side effect: a tap is reported once, so a second read, even from a
        // debugger, gives false.
        get => Take(ref m_isTapTitleButton);
        set => m_isTapTitleButton = value;
    }

    /// <returns>Null without an interface.</returns>
    public static ResultWindowController? Open() => ZQUITools.OpenPrefab(null, Template.Find(Path))?.Get<ResultWindowController>();

    public void TapTitleButton() => m_isTapTitleButton = true;

    public void RepositionTable()
    {
        // Rows are stacked from the upper edge of the table. Four rows of 60 start at 150, 82, 14
        // and -54; if the first grows by 20, the others move to 62, -6 and -74.
        float y = TableHeight / 2f;
        foreach (ResultRecordItem record in m_recordItemList)
        {
            record.Node.LocalPosition = new(0, y, 0);
            y -= record.RowHeight + RowGap;
        }
        m_scrollView.UpdateBars();
    }

    public void SetDiaryRecordData()
    {
        // The figures have to be stored before the loop, because each row reads them from this
        // window while its part is set.
        GameDataSet.GameResultData day = Game.GetGameResultData();
        (killEnemy, gainItem) = (day.m_killEnemy, day.m_gainItem);
        myMiniKorb = unchecked((int)day.m_miniKorb.total);
        for (int i = 0; i < m_recordItemList.Length; i++)
        {
            m_recordItemList[i].recordPart = (ResultRecordItem.eRecordPart)i;
        }
    }

    public void OpenMainWindow()
    {
        m_mainWindow.Active = true;
        m_mainWindow.LocalScale = new(Smallest);
        ScaleTween.Begin(m_mainWindow, OpeningSeconds, Vector3.One);
        // Rows get their places before the scroll view is reset, so that it starts from the final
        // layout.
        RepositionTable();
        m_scrollView.Reset();
        Sounds.PlaySE(PlaySE_ID.GameResult);
    }

    /// <summary>Asks the portal for the player's rank. The table opens whatever comes of it.</summary>
    public IEnumerator WWWConnectGetRanking(string connectId, string walletAddress)
    {
        using (var web = new Util.WWWConnect())
        {
            var form = new WWWForm();
            form.AddField("connect_id", connectId);
            form.AddField("wallet_addr", walletAddress);
            web.httpRequestPostAccess(ORV_url.getAccessWithLanguage(ORV_url.ACCESS_INDEX.GET_MY_RANKING, BootOption.getAppliLanguage()), form);
            web.httpTimeoutMSec = ConnectAuthApi.HTTP_TIMEOUT_MSEC;
            // Checks once a frame until the request has finished or reports an error; the window
            // stays hidden meanwhile.
            while (!web.httpRequestState() && web.httpRequestError() is null)
            {
                yield return null;
            }
            if (!web.isNetworkError && !web.isHttpError && web.webError.Length == 0)
            {
                // An answer without a usable rank keeps the earlier value, which is 0 at first.
                gainPointRanking = ReadRank(web.httpResponseText()) ?? gainPointRanking;
            }
        }
        // Outside the success check, so a failed request still leads to a filled and open table.
        SetDiaryRecordData();
        OpenMainWindow();
    }

    /// <returns>Null for an answer that tells none.</returns>
    public static int? ReadRank(string? answer)
    {
        try
        {
            using JsonDocument json = JsonDocument.Parse(answer ?? "");
            // The rank has to be a JSON string: {"result":1,"rank":"27"} gives 27. With another
            // result the rank is not looked at, and text that is no whole number gives null.
            return json.RootElement.GetProperty("result").GetInt32() == Success
                && int.TryParse(json.RootElement.GetProperty("rank").GetString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out int rank) ? rank : null;
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            // Reached for a null or malformed answer, a missing property, or a value of the wrong
            // kind, such as a rank sent as a number.
            return null;
        }
    }

    protected override void Started()
    {
        Run(WWWConnectGetRanking(GameDataSet.connectId + "_connect", ""));
        OpenBackGround();
        m_isTapTitleButton = false;
    }

    /// <summary>
    /// Runs when the module is loaded, so the template is registered before Open looks it up by the
    /// same path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ResultWindowController(root)));

    private static bool Take(ref bool tapped)
    {
        bool was = tapped;
        tapped = false;
        return was;
    }
}
