namespace Widgets;

/// <summary>One picture of an atlas. All figures are pixels of the atlas; y counts down from the top.</summary>
public sealed record AtlasSprite(string Name, int X, int Y, int Width, int Height)
{
    /// <summary>The texture of the atlas on which it lies, from 0.</summary>
    public int Page { get; init; }

    /// <summary>What keeps its size when the sprite is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Empty space around the picture that was cut off: left, bottom, right, top.</summary>
    public Vector4 Padding { get; init; }

    /// <summary>How far the picture is drawn beyond its widget, as shadows are: left, bottom, right, top.</summary>
    public Vector4 Reach { get; init; }
}
