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
        for (int i = 0; i < _pixels.Length; i += 4)
        {
            int alpha = _pixels[i + 3];
            if (alpha == 0)
            {
                _pixels.AsSpan(i, 3).Clear();
            }
            else if (alpha < 255)
            {
                _pixels[i] = (byte)((_pixels[i] * alpha + 127) / 255);
                _pixels[i + 1] = (byte)((_pixels[i + 1] * alpha + 127) / 255);
                _pixels[i + 2] = (byte)((_pixels[i + 2] * alpha + 127) / 255);
            }
        }
        IsPremultiplied = true;
    }
}
