namespace Widgets;

/// <summary>Why a draw call took no more quads.</summary>
public enum BatchEnd
{
    /// <summary>Everything was drawn.</summary>
    Last,

    /// <summary>The next widget is cut by other panels.</summary>
    Clip,

    /// <summary>The next quad needs a ninth texture.</summary>
    Textures,

    /// <summary>3D models of the panel come next.</summary>
    Models,

    /// <summary>There are no more vertex numbers.</summary>
    Full,
}
