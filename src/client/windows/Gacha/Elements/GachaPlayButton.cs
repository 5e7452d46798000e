using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>A button that plays: it shows the price of its way to play, and changes to a better offer by itself. Who owns it handles the click.</summary>
public sealed partial class GachaPlayButton : Behaviour
{
    private const int Width = 340, Height = 112, LineStep = 23, NameRise = 3;

    private readonly Button m_uiButton;

    /// <summary>What, the price, and two notes.</summary>
    private readonly Label m_label1, m_label2, m_label3, m_label4;

    // By way to play
    private readonly ButtonColor m_modeOneColor = new(Tones.Yes), m_modeBulkColor = new(Tones.Reward), m_modeBulk10Color = new(Tones.Gacha.Ten);
    private readonly ButtonColor m_modeFreeColor = new(Tones.Gacha.Ticket), m_modeFirstFreeColor = new(Tones.Gacha.FirstFree);
    private readonly ButtonColor m_modeGachaPointColor = new(Tones.Gacha.Points), m_modeLotteryColor = new(Tones.Gacha.Lottery);

    private GachaType m_type;
    private PlayMode m_playMode = PlayMode.ONE;
    private bool m_reload = true;
    private int m_lastLotteryPlayCount;

    private GachaPlayButton(Button button)
    {
        m_uiButton = button;
        Node face = button.Node.Child("Face")!;
        int depth = button.Node.Get<Widget>()!.Depth + 1;
        m_label1 = face.Child("Label")!.Get<Label>()!;
        Label Line(string name) => face.Text(name, "", TextStyle.Small, Tones.OnButton.Bright, depth: depth);
        m_label2 = Line("Price");
        m_label3 = Line("Note");
        m_label4 = Line("End");
    }

    /// <summary>Hears "OnSetupGachaType" and "OnSetupGachaPlayButtonPlayMode".</summary>
    public Node? m_owner { get; init; }

    /// <summary>It never changes to a free play, a half price or the lottery.</summary>
    public bool m_fixedPlayMode { get; init; }

    /// <summary>Looks for a better offer in each frame.</summary>
    public bool m_validatePlayMode = true;

    /// <summary>Changes between one play and many; hidden where that is no choice.</summary>
    public Node? m_switchButton;

    public Button Button => m_uiButton;

    public PlayMode mode
    {
        get => m_playMode;
        set
        {
            m_reload |= m_playMode != value;
            m_playMode = value;
        }
    }

    /// <summary>The player has what it costs.</summary>
    public bool isEnablePlayMode => m_playMode is >= PlayMode.ONE and <= PlayMode.GACHA_POINT;

    private ItemGachaDataSet? Gacha => Gachas.getItemGachaDataSet(m_type);

    public static GachaPlayButton Create(Flow flow, string name, Node? owner, PlayMode mode = PlayMode.ONE, bool isFixed = false)
    {
        Button button = flow.Put(flow.Node.TextButton(name, "", ButtonKind.Yes, 0, 0, Width, null, height: Height, depth: flow.Depth));
        return button.Node.Add(new GachaPlayButton(button) { m_owner = owner, m_fixedPlayMode = isFixed, m_playMode = mode });
    }

    /// <param name="playMode">Of the last play in the window.</param>
    public void SetPlayMode(int playMode)
    {
        Show(m_fixedPlayMode ? m_playMode : m_type == GachaType.LOTTERY ? PlayMode.LOTTERY : (PlayMode)playMode);
    }

    public void UpdateGachaPoint() => m_reload |= m_playMode is PlayMode.GACHA_POINT or PlayMode.POINT_GACHA_POINT;

    public void OnSetGachaType(GachaType type) => m_type = type;

    protected override void TurnedOn() => Setup();

    protected override void Started() => Setup();

    protected override void Frame()
    {
        Validate();
        if (m_reload)
        {
            Show(m_playMode);
        }
        if (m_validatePlayMode)
        {
            CheckPlayMode();
        }
    }

    private void Setup()
    {
        m_owner?.Tell("OnSetupGachaType", Node);
        m_owner?.Tell("OnSetupGachaPlayButtonPlayMode", this);
        Validate();
        CheckPlayMode();
    }

    private void Validate()
    {
        if (Gachas.isEnablePlayGacha(m_type) is { } enabled && m_uiButton.IsEnabled != enabled)
        {
            m_uiButton.IsEnabled = enabled;
        }
    }

    /// <summary>Colours of a button in its four states.</summary>
    public sealed class ButtonColor(Colour normal)
    {
        public Colour normal = normal, hover = Colour.Mix(normal, Tones.AsDrawn, 0.25f), pressed = Colour.Mix(normal, Tones.Curtain, 0.12f);
        public Colour disabled = Tones.Greyed;
    }
}
