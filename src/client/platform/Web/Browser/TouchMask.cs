namespace yxMobile;

/// <summary>Lies over everything and takes all touches.</summary>
internal static class TouchMask
{
    private const int Depth = 10000;

    /// <summary>Makes it when it is needed first.</summary>
    /// <param name="mask">What the last call returned.</param>
    /// <returns>Null while there is no interface.</returns>
    public static Node? Show(Node? mask, bool on, Action? click = null)
    {
        if (on && !mask.Live() && ZQUITools.FindUIRoot(false) is { } root)
        {
            mask = root.Add(nameof(TouchMask));
            mask.Panel(Depth);
            mask.Dimmer(click);
        }
        if (mask.Live())
        {
            mask.Active = on;
        }
        return mask;
    }
}
