namespace Engine;

public sealed partial class Texture
{
    /// <summary>The colours are already multiplied with their alpha.</summary>
    public bool IsPremultiplied { get; private set; }

    /// <summary>Multiplies the colours with their alpha, which keeps the edges of cut-out pictures clean. Only before the first use; any thread.</summary>
    public void Premultiply()
    {
        if (IsPremultiplied || _pixels is null || _handle != 0 || Format != TextureFormat.Colour)
        {
            return;
        }
        Span<byte> pixels = Pixels;
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha == 0)
            {
                pixels.Slice(i, 3).Clear();
            }
            else if (alpha < 255)
            {
                pixels[i] = (byte)((pixels[i] * alpha + 127) / 255);
                pixels[i + 1] = (byte)((pixels[i + 1] * alpha + 127) / 255);
                pixels[i + 2] = (byte)((pixels[i + 2] * alpha + 127) / 255);
            }
        }
        IsPremultiplied = true;
    }
}
