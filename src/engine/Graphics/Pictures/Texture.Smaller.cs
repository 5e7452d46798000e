using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The smaller pictures that <see cref="TextureFilter.Trilinear"/> shows from afar.</summary>
public sealed partial class Texture
{
    private List<byte[]>? _smaller;

    /// <summary>
    /// Makes them now, on any thread: a machine without a graphics card would need a quarter of a second for a large picture, in the middle
    /// of a frame. Only before the first use. For loaders.
    /// </summary>
    public void Prepare()
    {
        if (_pixels is null || _smaller is not null || _handle != 0 || Filter != TextureFilter.Trilinear || Format != TextureFormat.Colour)
        {
            return;
        }
        _smaller = [];
        ReadOnlySpan<byte> larger = Pixels;
        for (int width = Width, height = Height; width % 2 == 0 && height % 2 == 0; (width, height) = (width / 2, height / 2))
        {
            byte[] smaller = Halve(larger, width);
            _smaller.Add(smaller);
            larger = smaller;
        }
    }

    /// <returns>The mean of four pixels for each.</returns>
    private static byte[] Halve(ReadOnlySpan<byte> larger, int width)
    {
        byte[] smaller = GC.AllocateUninitializedArray<byte>(larger.Length / 4);
        ReadOnlySpan<uint> from = MemoryMarshal.Cast<byte, uint>(larger);
        Span<uint> to = MemoryMarshal.Cast<byte, uint>(smaller.AsSpan());
        const uint Even = 0x00FF00FF, Half = 0x00020002; // two channels at once, with room for the sum of four
        for (int i = 0, top = 0; i < to.Length; top += width)
        {
            for (int end = i + width / 2; i < end; i++, top += 2)
            {
                uint a = from[top], b = from[top + 1], c = from[top + width], d = from[top + width + 1];
                uint even = ((a & Even) + (b & Even) + (c & Even) + (d & Even) + Half) >> 2 & Even;
                uint odd = ((a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Half) >> 2 & Even;
                to[i] = even | odd << 8;
            }
        }
        return smaller;
    }
}
