/*
 * Builds a centred sign, an icon above all and a message, over a dimmed screen, and lets it grow
 * to full size. Started fills in the text and applies the mask and icon switches in one go, so
 * both have to be set between creation and start. When the growth ends, IsFinishAnim turns true
 * for whoever waits for it.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The sign that the guidance shows before it leads the player to the quests.</summary>
public sealed class QuestAutoDisplayNotice : Behaviour
{
    public const string Path = "prefabs/orvLUMO/MainScreen/QuestAutoDisplayNotice";

    private const int IconSize = 96;
    private const float ShowTime = 1, FromScale = 0.6f;

    private readonly Label m_messageText;
    private readonly Widget m_mask, m_icon;
    private Action? m_onFinshed;

    private QuestAutoDisplayNotice(Node root)
    {
        root.GetOrAdd<Panel>();
        m_mask = root.Dimmer();
        Flow sign = root.Corner(Pivot.Centre);
        m_icon = sign.Icon("Icon", "sign_quests", IconSize);
        m_messageText = sign.Text("Message", style: TextStyle.Number, tone: Tone.Title);
        // Grows from 0.6 of the size to the full size within ShowTime. OnFinishAnim hangs on this
        // tween, so changing its duration also moves the moment at which the notice counts as
        // finished.
        sign.Node.Add(new ScaleTween { From = new(FromScale, FromScale, 1), To = Vector3.One, Duration = ShowTime, Curve = Times.Overshoot })
            .OnFinished.Add(OnFinishAnim);
    }

    /// <summary>Counts when the notice starts, as <see cref="IsShowIcon"/>.</summary>
    public bool IsShowMask { get; set; } = true;

    public bool IsShowIcon { get; set; } = true;

    public bool IsFinishAnim { get; set; }

    public void OnFinishAnim()
    {
        IsFinishAnim = true;
        Action? finished = m_onFinshed;
        m_onFinshed = null;
        finished?.Invoke();
    }

    [Spare]
    public void SelfDestroy() => Scene.Destroy(Node);

    public void SetMaskAnchor(Node target) => m_mask.AnchorTo(target);

    /// <summary>
    /// The constructor is private, so a notice is built through this template, on the root that it
    /// hands over.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new QuestAutoDisplayNotice(root)));

    protected override void Started()
    {
        m_messageText.Text = Texts.MES_INDEX_SP_00031;
        m_mask.Node.Active = IsShowMask;
        m_icon.Node.Active = IsShowIcon;
    }
}
