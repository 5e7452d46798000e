namespace Engine;

/// <summary>Small pictures for materials that bring none, and for pictures that have not come yet.</summary>
internal static class PlainPictures
{
    private const int Size = 32;

    /// <summary>Transparent.</summary>
    public static Texture Nothing { get; } = new(1, 1) { Name = "nothing" };

    /// <summary>White, round and soft.</summary>
    public static Texture Spot { get; } = Make("spot", static (x, y) =>
    {
        float near = Math.Clamp(1 - MathF.Sqrt(x * x + y * y), 0, 1);
        return Colour.White.WithAlpha(near * near * (3 - 2 * near));
    });

    /// <summary>A ball of polished metal, seen from before: a bright spot up on the left and a band where the horizon shows.</summary>
    public static Texture Metal { get; } = Make("metal", static (x, y) =>
    {
        float spot = Math.Clamp(1.3f - 2.2f * MathF.Sqrt((x + 0.4f) * (x + 0.4f) + (y - 0.5f) * (y - 0.5f)), 0, 1);
        float band = Math.Clamp(1 - MathF.Abs(y + 0.35f) * 6, 0, 1) * 0.5f, light = Math.Clamp(spot + band, 0, 1);
        return new(light, light, light * 0.95f);
    });

    private static Texture Make(string name, Func<float, float, Colour> paint)
    {
        byte[] pixels = new byte[Size * Size * 4];
        for (int i = 0; i < Size * Size; i++)
        {
            uint colour = paint((i % Size + 0.5f) / Size * 2 - 1, (i / Size + 0.5f) / Size * 2 - 1).ToRgba32();
            BitConverter.TryWriteBytes(pixels.AsSpan(i * 4), colour);
        }
        return new(Size, Size, pixels, readable: true) { Name = name };
    }
}
