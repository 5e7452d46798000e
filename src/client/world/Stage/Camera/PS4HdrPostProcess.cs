namespace yxMobile;

/// <summary>Tone mapping for a console's screens with a wider range of light. On a desktop it switches itself off when it starts.</summary>
[Spare]
public sealed class PS4HdrPostProcess : Behaviour
{
    /// <summary>A flag beside the values of <see cref="Tonemap"/>.</summary>
    public const int APPLY_TONEMAP_ON_LUMA = 256;

    public Material? m_mat;

    private float m_paperWhite = 3, m_satValue = 10;

    public enum Tonemap
    {
        None = 0, Display = 16, Aces = 32, Uncharted = 64, Reinhard = 128
    }

    /// <summary>The one that is active, if any.</summary>
    public static PS4HdrPostProcess? Instance { get; private set; }

    public Tonemap tonemap { get; set; } = Tonemap.Aces;

    public bool isTonemapOnLuma { get; set; }

    public float paperWhite
    {
        get => m_paperWhite;
        set
        {
            m_paperWhite = value;
            m_mat?.Set("_hdr_paper_white", value);
        }
    }

    public float satValue
    {
        get => m_satValue;
        set
        {
            m_satValue = value;
            m_mat?.Set("hdr_sat_value", value);
        }
    }

    protected override void TurnedOn() => Instance = this;

    protected override void TurnedOff() => Instance = Instance == this ? null : Instance;

    protected override void Started() => Node.Active = false;
}
