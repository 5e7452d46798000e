/*
 * Keeps a picture's pixels in main memory until Handle is first read while there is a context;
 * Upload then makes the OpenGL texture and, unless the picture is readable, drops the array.
 * Decode turns a file into such a picture without touching OpenGL. A change of Filter or Wrap
 * clears _uploaded, so the next read of Handle sets the parameters again, but sends no pixels.
 * Release lets go of both copies.
 */
using Silk.NET.OpenGL;
using StbImageSharp;

namespace Engine;

public enum TextureFilter
{
    Point, Bilinear, Trilinear
}

public enum TextureWrap
{
    Repeat, Clamp
}

/// <summary>A picture on the graphics card. Row 0 is the bottom row. It is uploaded when it is first used.</summary>
public sealed class Texture : EngineObject
{
    private byte[]? _pixels;
    private uint _handle;
    /// <summary>
    /// False also after a change of filter or wrap; whether the pixels still have to go up is told
    /// by _handle being 0.
    /// </summary>
    private bool _uploaded;
    private TextureFilter _filter = TextureFilter.Bilinear;
    private TextureWrap _wrap = TextureWrap.Clamp;

    /// <param name="rgba">Four bytes a pixel, bottom row first; null leaves it transparent.</param>
    /// <param name="readable">Keeps a copy in main memory for <see cref="GetPixel"/>.</param>
    public Texture(int width, int height, byte[]? rgba = null, bool readable = false)
    {
        // A size below 1 becomes 1, so 0 x 5 without pixels gets 1 * 5 * 4 = 20 bytes.
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        Readable = readable;
        _pixels = rgba ?? new byte[Width * Height * 4];
        if (_pixels.Length != Width * Height * 4)
        {
            throw new ArgumentException($"{_pixels.Length} bytes are no picture of {Width} x {Height}.", nameof(rgba));
        }
    }

    public int Width { get; }
    public int Height { get; }
    public bool Readable { get; }

    public TextureFilter Filter
    {
        get => _filter;
        // The right side is worked out before either field is set, so this compares with the old
        // filter; setting the same value again costs no new upload.
        set => (_filter, _uploaded) = (value, _uploaded && _filter == value);
    }

    public TextureWrap Wrap
    {
        get => _wrap;
        set => (_wrap, _uploaded) = (value, _uploaded && _wrap == value);
    }

    /// <summary>The OpenGL name; 0 without a context. Main thread.</summary>
    public uint Handle
    {
        get
        {
            if (!_uploaded && Gpu.Gl is { } gl)
            {
                Upload(gl);
            }
            return _handle;
        }
    }

    /// <summary>From the bytes of a PNG or JPEG file; null when they are neither. Any thread.</summary>
    public static Texture? Decode(byte[] file, bool readable = false)
    {
        try
        {
            ImageResult image = ImageResult.FromMemory(file, ColorComponents.RedGreenBlueAlpha);
            // The decoder gives the top row first, while the constructor expects the bottom row
            // first.
            FlipRows(image.Data, image.Width * 4);
            return new Texture(image.Width, image.Height, image.Data, readable);
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            Log.Warning($"A picture of {file.Length} bytes cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>White for places outside, and when no copy is kept.</summary>
    public Colour GetPixel(int x, int y)
    {
        // As uint, -1 becomes 4294967295, so one comparison catches both ends.
        if (!Readable || _pixels is null || (uint)x >= Width || (uint)y >= Height)
        {
            return Colour.White;
        }
        // In a picture 4 wide, the pixel at 1, 2 starts at (2 * 4 + 1) * 4 = 36.
        int i = (y * Width + x) * 4;
        return Colour.FromBytes(_pixels[i], _pixels[i + 1], _pixels[i + 2], _pixels[i + 3]);
    }

    protected override void Release()
    {
        _pixels = null;
        if (_handle != 0)
        {
            // The lambda needs its own copy, as the field is set to 0 right after.
            uint handle = _handle;
            Gpu.Free(gl => gl.DeleteTexture(handle));
            _handle = 0;
        }
    }

    internal static void FlipRows(byte[] pixels, int rowBytes)
    {
        byte[] spare = new byte[rowBytes];
        // Swaps rows from both ends inwards; with three rows of 8 bytes it swaps 0 and 16, then
        // stops at 8, and the middle row stays.
        for (int top = 0, bottom = pixels.Length - rowBytes; top < bottom; top += rowBytes, bottom -= rowBytes)
        {
            Span<byte> a = pixels.AsSpan(top, rowBytes), b = pixels.AsSpan(bottom, rowBytes);
            a.CopyTo(spare);
            b.CopyTo(a);
            spare.CopyTo(b);
        }
    }

    private unsafe void Upload(GL gl)
    {
        bool first = _handle == 0;
        if (first)
        {
            _handle = gl.GenTexture();
        }
        gl.BindTexture(TextureTarget.Texture2D, _handle);
        if (first)
        {
            fixed (byte* p = _pixels)
            {
                gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)Width, (uint)Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, p);
            }
            if (!Readable)
            {
                _pixels = null;
            }
        }
        // Built from the picture on the card, so a later change to Trilinear works after _pixels
        // is gone.
        if (_filter == TextureFilter.Trilinear)
        {
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
        int wrap = (int)(_wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)(_filter == TextureFilter.Point ? GLEnum.Nearest : GLEnum.Linear));
        // Only shrinking can use mipmaps, so Trilinear differs from Bilinear here and not in the
        // line above.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(_filter switch
        {
            TextureFilter.Point => GLEnum.Nearest,
            TextureFilter.Bilinear => GLEnum.Linear,
            _ => GLEnum.LinearMipmapLinear,
        }));
        _uploaded = true;
    }
}
