namespace wrap;

/// <summary>A picture that may own its texture.</summary>
public sealed class Image(Texture? tex, bool destroy)
{
    private readonly bool bDestroy = destroy;
    private Texture? native = tex;

    public bool isTexture => native.Live();

    public Texture? texture => native;

    /// <returns>Null when it cannot be made.</returns>
    [Spare]
    public static Image? createImage(int w, int h) => w > 0 && h > 0 ? Own(new(w, h, readable: true)) : null;

    /// <param name="data">A PNG or JPEG file. Bytes that are none give an empty picture.</param>
    public static Image? createImage(byte[] data, string name)
    {
        Image image = Own(Texture.DecodeLater(data) ?? new(1, 1));
        image.native!.Name = name;
        return image;
    }

    /// <returns>Pixels; 0 without a texture.</returns>
    [Spare]
    public int getWidth() => native?.Width ?? 0;

    [Spare]
    public int getHeight() => native?.Height ?? 0;

    public void setFilterMode(TextureFilter filter)
    {
        if (native is not null)
        {
            native.Filter = filter;
        }
    }

    /// <summary>Lets go of the texture, and destroys it when it is its own.</summary>
    public void dispose()
    {
        if (bDestroy)
        {
            Scene.DestroyNow(native);
        }
        native = null;
    }

    private static Image Own(Texture texture)
    {
        texture.Filter = TextureFilter.Point;
        return new(texture, true);
    }
}
