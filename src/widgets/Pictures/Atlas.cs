namespace Widgets;

/// <summary>A texture with named sprites. Sprites may point to a reference atlas, whose <see cref="Replacement"/> follows the language.</summary>
public sealed class Atlas : EngineObject
{
    private readonly Dictionary<string, AtlasSprite> _sprites;

    public Atlas(string name, Texture? texture, IEnumerable<AtlasSprite> sprites)
    {
        Name = name;
        Texture = texture;
        _sprites = new(StringComparer.Ordinal);
        foreach (AtlasSprite sprite in sprites)
        {
            _sprites[sprite.Name] = sprite;
        }
    }

    /// <summary>Grows whenever any atlas gets another replacement: sprites then look their pictures up again.</summary>
    internal static int SwapCount { get; private set; }

    /// <summary>Used by sprites that name no atlas.</summary>
    public static Atlas? Default
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                SwapCount++;
            }
        }
    }

    /// <summary>The first page.</summary>
    public Texture? Texture { get; }

    public IReadOnlyList<Texture?> MorePages { get; init; } = [];

    /// <summary>Units for one pixel of the texture: 0.5 for pictures drawn at double size.</summary>
    public float PixelSize { get; init; } = 1;

    /// <summary>Shown instead of this one. Null for none.</summary>
    public Atlas? Replacement
    {
        get;
        set
        {
            if (field == value)
            {
                return;
            }
            for (Atlas? next = value; next is not null; next = next.Replacement)
            {
                if (next == this)
                {
                    Log.Error($"{this} cannot replace itself.");
                    return;
                }
            }
            field = value;
            SwapCount++;
        }
    }

    /// <summary>The one that is really shown.</summary>
    public Atlas Shown => Replacement.Live() ? Replacement.Shown : this;

    public IReadOnlyCollection<AtlasSprite> Sprites => _sprites.Values;

    public Texture? TextureOf(AtlasSprite? sprite) => sprite is { Page: > 0 } ? MorePages.ElementAtOrDefault(sprite.Page - 1) : Texture;

    public AtlasSprite? Find(string name) => _sprites.GetValueOrDefault(name);
}
