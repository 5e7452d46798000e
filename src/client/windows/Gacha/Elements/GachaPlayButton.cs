using static yxMobile.ItemGachaManager;

namespace yxMobile;

/// <summary>A button that plays: it shows the price of its way to play, and changes to a better offer by itself. Its window handles the click.</summary>
public sealed partial class GachaPlayButton : Behaviour
{
    private const int Height = 76;

    private readonly DressUpGachaControl _window;
    private readonly Flow _offer;
    private readonly Button m_uiButton;

    /// <summary>Notes below the button.</summary>
    private readonly Label m_label3, m_label4;

    private PlayMode m_playMode;
    private bool m_reload = true;
    private int m_lastLotteryPlayCount;

    private GachaPlayButton(Flow offer, Button button, DressUpGachaControl window)
    {
        (_offer, m_uiButton, _window) = (offer, button, window);
        m_label3 = offer.Text("Note", style: TextStyle.Small, tone: Tone.Second).Aligned(Pivot.Centre);
        m_label4 = offer.Text("End", style: TextStyle.Small, tone: Tone.Second).Aligned(Pivot.Centre);
        button.OnClick.Add(() => window.OnPlayButton(this));
    }

    /// <summary>It never changes to a free play, a half price or the lottery.</summary>
    public bool m_fixedPlayMode { get; init; }

    /// <summary>Looks for a better offer in each frame.</summary>
    public bool m_validatePlayMode = true;

    /// <summary>Changes between one play and many; hidden where that is no choice.</summary>
    public Node? m_switchButton;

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

    /// <summary>With its notes.</summary>
    public bool IsShown
    {
        get => _offer.Node.ActiveInScene;
        set => _offer.SetShown(value);
    }

    private GachaType m_type => _window.m_type;

    private ItemGachaDataSet? Gacha => Gachas.getItemGachaDataSet(m_type);

    public static GachaPlayButton Create(Flow flow, string name, DressUpGachaControl window, PlayMode mode = PlayMode.ONE, bool isFixed = false)
    {
        Flow offer = flow.Column($"{name}Offer", Sizes.Hair).Padded(0, Sizes.Hair); // room for the focus
        Button button = offer.Button(name, "", ButtonKind.Yes, height: Height).Across();
        return button.Node.Add(new GachaPlayButton(offer, button, window) { m_fixedPlayMode = isFixed, m_playMode = mode });
    }

    /// <param name="playMode">Of the last play in the window.</param>
    public void SetPlayMode(int playMode)
    {
        Show(m_fixedPlayMode ? m_playMode : m_type == GachaType.LOTTERY ? PlayMode.LOTTERY : (PlayMode)playMode);
    }

    public void UpdateGachaPoint() => m_reload |= m_playMode is PlayMode.GACHA_POINT or PlayMode.POINT_GACHA_POINT;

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
        if (_window.IsOn) // else it is still being built
        {
            _window.OnSetupGachaPlayButtonPlayMode(this);
        }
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
}
