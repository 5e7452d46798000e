namespace yxMobile;

/// <summary>For developers: what the server knows of the present target, asked for once a second. Main thread.</summary>
public sealed class GMTargetInfo : FieldView
{
    private const float RequestInterval = 1;
    private const int PanelWidth = 392;

    private static GMTargetInfo? ms_instance;

    private readonly Label m_text;
    private readonly Flow m_back;
    private float m_updateTime;
    private string m_lastText = "";

    /// <summary>Whom that text describes.</summary>
    private int m_lastTargetGroupId, m_lastTargetId;

    private GMTargetInfo(Flow panel)
    {
        m_back = panel;
        m_text = panel.Paragraph("Text", style: TextStyle.Tiny);
        m_text.UseCodes = false; // names of players
    }

    /// <summary>Null while there is no field display.</summary>
    public static GMTargetInfo? Instance => ms_instance.Live() ? ms_instance : null;

    public static void Create(Flow place)
    {
        Flow panel = place.Column("GMTargetInfo").On(Ground.Plate).Padded(Sizes.Small, Sizes.Small).Wide(PanelWidth);
        ms_instance = place.Node.Add(new GMTargetInfo(panel)); // not on the panel: what is hidden does not run
        Hide();
    }

    public static void Hide()
    {
        if (Instance is { } view)
        {
            (view.m_lastText, view.m_lastTargetGroupId, view.m_lastTargetId) = ("", 0, 0);
            view.m_back.SetShown(false);
        }
    }

    public static void SetText(string text, int targetGroupId, int targetId)
    {
        if (Instance is { } view)
        {
            (view.m_lastText, view.m_lastTargetGroupId, view.m_lastTargetId) = (text, targetGroupId, targetId);
            view.m_text.Text = text;
            view.m_back.SetShown(true);
        }
    }

    /// <summary>The server's answer. A damaged one changes nothing, nor does one that comes while there is no field display.</summary>
    public static void Parse(BinaryAdapter binAdp)
    {
        if (Instance is not null && TargetReport.Read(binAdp) is { } report)
        {
            SetText(report.Describe(Objects.getObject(report.TargetGroupId, report.TargetId)), report.TargetGroupId, report.TargetId);
        }
    }

    protected override void Destroyed()
    {
        if (ms_instance == this)
        {
            ms_instance = null; // or it would keep the whole field display
        }
    }

    protected override void Refresh(GameDataSet game)
    {
        if (!game.showGMTargetInfo || !game.isMyPermissionDev || game.m_nowGameMode != GameDataSet.GAMEMODE.MAIN)
        {
            if (m_back.Node.Active)
            {
                Hide();
            }
            return;
        }
        (int group, int id) = (game.m_nowTargetGroup, game.m_nowTargetId);
        m_updateTime += FrameTime.Delta;
        if (m_updateTime >= RequestInterval)
        {
            m_updateTime = 0;
            Requests.clientGMTargetInfoRequest(group, id);
        }
        m_text.Text = id == 0 ? "No Target" : (id, group) == (m_lastTargetId, m_lastTargetGroupId) ? m_lastText : "Loading...";
    }
}
