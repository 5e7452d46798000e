namespace Widgets;

/// <summary>A texture with named sprites. Sprites may point to a reference atlas, whose <see cref="Replacement"/> follows the language.</summary>
public sealed class Atlas : EngineObject
{
    /// <summary>Used by sprites that name no atlas.</summary>
    public static Atlas? Default { get; set; }

    public Atlas(string name, Texture? texture, IEnumerable<AtlasSprite> sprites) => NotBuilt.Yet();

    public Texture? Texture => NotBuilt.Yet<Texture?>();

    /// <summary>Units for one pixel of the texture: 0.5 for pictures drawn at double size.</summary>
    public float PixelSize { get; set; } = 1;

    public Atlas? Replacement { get; set; }

    public IReadOnlyCollection<AtlasSprite> Sprites => [];

    public AtlasSprite? Find(string name) => NotBuilt.Yet<AtlasSprite?>();
}
