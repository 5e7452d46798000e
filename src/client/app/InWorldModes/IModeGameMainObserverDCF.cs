namespace observer;

/// <summary>What the parts of the game must not draw in this frame.</summary>
public class IModeGameMainObserverDCF
{
    public const int DCF_NONE = 0;
    public const int DCF_UI_HIDE = 1;
    public const int DCF_NOMYCHARA = 2;
    public const int DCF_NONAME = 4;

    /// <summary>Filming: the last overlays go too.</summary>
    public const int DCF_GM_MOVIE = 8;

    public const int DCF_CUTSCENE = 16;
    public const int DCF_PCNONAME = 32;
    public const int DCF_CUTSCENE_FADE = 64;

    /// <summary>An NPC is talking.</summary>
    public const int DCF_EVENT = 128;
}
