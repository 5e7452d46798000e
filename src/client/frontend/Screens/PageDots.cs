namespace yxMobile;

/// <summary>Sprites of the dots below pictures that are turned like pages.</summary>
internal static class PageDots
{
    public const string On = "QTM_root_next", Off = "QTM_root_clear";
}
