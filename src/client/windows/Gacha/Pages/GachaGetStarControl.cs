/*
 * Shows the stars won in a play above the other windows. Init builds the stars and the text on a
 * panel that waits above the screen, then flies it to the middle. OnMoveEnd opens the way for a
 * tap; OnClick sends the panel out below, runs the callbacks at once, and the end of that slide
 * destroys the node. Call Init once for each instance, as a second call would add another set of
 * stars.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The stars that a play has brought fly in. A tap sends them away and goes on.</summary>
public sealed class GachaGetStarControl : Behaviour
{
    public const string Path = "DressUpGacha/GetStar";

    private const int StarSize = 170, Gap = 190, Outside = 700, AboveWindows = 1200, NameBelow = 130, HintBelow = 175;
    private const int LightWidth = 1100, LightHeight = 700;
    private const float LightAlpha = 0.4f, MoveTime = 0.6f, SlideTime = 0.3f, SoundDelay = 0.5f;

    private readonly Node _panel;
    private readonly Widget _back;
    private readonly Label _hint;
    private float _sound = SoundDelay;
    private bool m_moveEnd;

    private GachaGetStarControl(Node root)
    {
        root.Panel(AboveWindows);
        _back = root.Dimmer(OnClick);
        _back.Node.Steered();
        _back.Node.Add<ClosingKeys>();
        root.Add(new FocusScope { First = _back.Node }); // a key is as good as a tap
        _panel = root.Add("Stars", 0, Outside);
        _panel.Add("Light").Sprite("glow", 1).At(0, 0, LightWidth, LightHeight).Colour = Tones.Reward.WithAlpha(LightAlpha);
        _hint = root.Text("GoOn", "", TextStyle.Small, Tones.OnInk.Second, 0, -HintBelow);
    }

    public enum StarType
    {
        NONE, SILVER_STAR1, SILVER_STAR2, SILVER_STAR3, GOLDEN_STAR
    }

    public Callbacks onFinished { get; } = new();

    /// <param name="finished">Runs after the tap.</param>
    public void Init(StarType type, Action finished)
    {
        onFinished.Add(finished);
        // The silver values 1 to 3 are their own star counts; GOLDEN_STAR is 4 but means one star.
        // NONE gives 0.
        int count = type is StarType.GOLDEN_STAR ? 1 : (int)type;
        for (int i = 0; i < count; i++)
        {
            // Centres the row around 0: three stars stand at -190, 0 and 190, two at -95 and 95.
            _panel.Add($"Star{i}", (i - (count - 1) / 2f) * Gap).Sprite(type == StarType.GOLDEN_STAR ? "gacha_star_gold" : "gacha_star_silver", 2)
                .SetSize(StarSize, StarSize);
        }
        _panel.Text("Name", type == StarType.GOLDEN_STAR ? Texts.GACHA_GOLD_WON : GachaSilverStarControl.WithCount(Texts.GACHA_SILVER_WON, count),
            TextStyle.Title, Tones.OnInk.Title, 0, -NameBelow, depth: 2);
        _back.Node.Active = type != StarType.NONE;
        MoveTween flight = MoveTween.Begin(_panel, MoveTime, Vector3.Zero);
        flight.Curve = Times.EaseOut;
        flight.OnFinished.Add(OnMoveEnd, once: true);
    }

    public void OnMoveEnd()
    {
        m_moveEnd = true;
        _hint.Text = RawInput.UsesPad ? GPadBtnBadge.ReplaceString(Texts.GUIDE_GO_ON_PAD) : Texts.GUIDE_GO_ON;
    }

    public void OnPanelMoveEnd() => Scene.Destroy(Node);

    public void OnClick()
    {
        // Ignores taps during the flight in. The next line but one turns the backdrop off, so a
        // second tap cannot run the callbacks again.
        if (!m_moveEnd || !_back.Node.Active)
        {
            return;
        }
        _back.Node.Active = _hint.Node.Active = false;
        MoveTween.Begin(_panel, SlideTime, new(0, -Outside, 0)).OnFinished.Add(OnPanelMoveEnd, once: true);
        onFinished.Run();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GachaGetStarControl(root)));

    protected override void Frame()
    {
        // The first test lets the sound play once: after the countdown reaches zero or less, it
        // fails for good.
        if (_sound > 0 && (_sound -= FrameTime.RealDelta) <= 0)
        {
            Sounds.PlaySE(PlaySE_ID.QuestClear);
        }
    }
}
