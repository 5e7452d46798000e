namespace Widgets;

public enum SpriteKind
{
    /// <summary>The whole picture, stretched.</summary>
    Simple,

    /// <summary>The borders keep their size, the rest is stretched. A picture without borders is stretched as a whole.</summary>
    Sliced,

    /// <summary>Shows a part only, see <see cref="Sprite.FillAmount"/>.</summary>
    Filled,
}
