/*
 * Shows a class's name on a small plate with its icon for 1.5 seconds. Show fills and places the
 * plate and starts m_timer; Frame counts the timer down and hides the plate. Another Show in that
 * time replaces the name and starts the time anew.
 */
namespace yxMobile;

/// <summary>Names a class for a moment, above its icon.</summary>
public sealed class JobHelp : Behaviour
{
    public const int IconSize = 28;

    /// <summary>By class.</summary>
    public static readonly IReadOnlyList<string> m_jobIconName =
    [
        "ICN_JOB_S_000_FIGHTER", "ICN_JOB_S_001_WIZARD", "ICN_JOB_S_002_CLERIC", "ICN_JOB_S_003_ENCHANTER", "ICN_JOB_S_004_THIEF", "ICN_JOB_S_005_GUARDIAN",
        "ICN_JOB_S_009_ASSASSIN", "ICN_JOB_S_008_BISHOP", "ICN_JOB_S_007_WARLOCK", "ICN_JOB_S_006_MAGICKNIGHT", "ICN_JOB_S_010_MONK",
        "ICN_JOB_S_012_DGBUSTER", "ICN_JOB_S_011_DGLANCER", "ICN_JOB_S_013_DGSABER", "ICN_JOB_S_014_SAMURAI", "ICN_JOB_S_015_NINJA",
    ];

    private const float m_displayTime = 1.5f;
    private const int AboveOwner = 10;

    private readonly Flow m_top;
    private readonly Sprite m_icon;
    private readonly Label m_jobName;
    private float m_timer;

    private JobHelp(Node node)
    {
        node.Add<Panel>();
        m_top = Flow.RowOn(node.Add("Lift", -IconSize, Sizes.TouchLeast), "Top", Sizes.Small).On(Ground.Plate).Padded(Sizes.Base, Sizes.Hair);
        m_top.Widget.Pivot = Pivot.Left;
        m_icon = m_top.Icon("Icon", size: IconSize);
        m_jobName = m_top.Text("Name");
        m_top.SetShown(false);
    }

    /// <summary>
    /// The constructor builds its parts on an existing node, so the node is made first and the
    /// behaviour is then added to it.
    /// </summary>
    public static JobHelp Create(Node parent)
    {
        Node node = parent.Add(nameof(JobHelp));
        return node.Add(new JobHelp(node));
    }

    public void Show(float x, float y, float z, int jobId)
    {
        // An id without an entry in the icon table changes nothing; a name already on show runs
        // out its time.
        if (jobId < 0 || jobId >= m_jobIconName.Count)
        {
            return;
        }

        m_icon.SpriteName = m_jobIconName[jobId];
        m_jobName.Text = KanaConv.ConvertToZenkaku(GameDataSet.getClassName(jobId, bFullName: true));
        m_timer = m_displayTime;
        Node.Position = new(x, y, z);
        // Read at each Show, so the plate follows a change of the owner's depth: 20 there gives 30
        // here.
        Node.Get<Panel>()!.Depth = Node.Parent!.GetAbove<Panel>()!.Depth + AboveOwner;
        m_top.SetShown(true);
    }

    protected override void Frame()
    {
        // The frame that brings the timer to 0 or below also hides the plate; after that nothing
        // is done until the next Show.
        if (m_timer > 0)
        {
            m_timer -= FrameTime.Delta;
            m_top.SetShown(m_timer > 0);
        }
    }
}
