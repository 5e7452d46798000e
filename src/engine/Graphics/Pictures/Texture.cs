using Silk.NET.OpenGL;

namespace Engine;

public enum TextureFilter
{
    Point, Bilinear, Trilinear
}

public enum TextureWrap
{
    Repeat, Clamp
}

/// <summary>Bytes a pixel: red, green, blue and alpha, only the first two, or only the first.</summary>
public enum TextureFormat
{
    One = 1, Two = 2, Colour = 4
}

/// <summary>A picture on the graphics card. Row 0 is the bottom row. It is uploaded when it is first used.</summary>
public sealed partial class Texture : EngineObject
{
    private const TextureParameterName MostAniso = (TextureParameterName)0x84FE; // an extension that every desktop driver has

    private byte[]? _pixels;

    /// <summary>The pixels lie in an array of the <see cref="Workroom"/>, which may be longer.</summary>
    private bool _borrows;

    private uint _handle;
    private int _generation;
    private bool _settled;

    /// <param name="pixels">Bottom row first; null leaves it transparent.</param>
    /// <param name="readable">Keeps a copy in main memory for <see cref="GetPixel"/>.</param>
    public Texture(int width, int height, byte[]? pixels = null, bool readable = false, TextureFormat format = TextureFormat.Colour)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        Readable = readable;
        Format = format;
        _pixels = pixels ?? new byte[Width * Height * (int)format];
        if (_pixels.Length != Width * Height * (int)format)
        {
            throw new ArgumentException($"{_pixels.Length} bytes are no picture of {Width} x {Height}.", nameof(pixels));
        }
    }

    /// <param name="pixels">Of the <see cref="Workroom"/>; null while they are on their way.</param>
    private Texture((int Width, int Height) size, byte[]? pixels) => ((Width, Height), _pixels, _borrows) = (size, pixels, true);

    /// <summary>Nobody uses it any more.</summary>
    ~Texture() => Release();

    public int Width { get; }
    public int Height { get; }
    public bool Readable { get; }
    public TextureFormat Format { get; } = TextureFormat.Colour;

    private Span<byte> Pixels => _pixels.AsSpan(0, Width * Height * (int)Format);

    public TextureFilter Filter
    {
        get;
        set => (_settled, field) = (_settled && field == value, value);
    } = TextureFilter.Bilinear;

    public TextureWrap Wrap
    {
        get;
        set => (_settled, field) = (_settled && field == value, value);
    } = TextureWrap.Clamp;

    /// <summary>How many samples keep it sharp where it is seen at a flat angle; 1 is off.</summary>
    public int Aniso
    {
        get;
        set => (_settled, field) = (_settled && field == value, value);
    } = 1;

    /// <summary>The OpenGL name; 0 without a context. Main thread.</summary>
    public uint Handle
    {
        get
        {
            if (Gpu.Gl is not { } gl || IsDestroyed)
            {
                return 0;
            }
            if (_instead is { } other)
            {
                return other.Handle;
            }
            if (_generation != Gpu.Generation)
            {
                // The first time, or a new window.
                (_generation, _handle, _settled) = (Gpu.Generation, 0, false);
            }
            if (!_settled)
            {
                Settle(gl);
            }
            return _handle;
        }
    }

    /// <summary>
    /// From a file of a package; null when it is no PNG or JPEG picture. Any thread. For what comes from elsewhere take <see cref="DecodeLater"/>.
    /// </summary>
    /// <param name="claim">Hears how many bytes its pixels take before there is room for them, and may throw.</param>
    public static Texture? Decode(ArraySegment<byte> file, bool readable = false, Action<long>? claim = null)
    {
        try
        {
            (int width, int height) size = PictureFile.SizeOf(file, PictureFile.MostInPackage);
            claim?.Invoke(size.width * size.height * 4L);
            return readable ? new(size.width, size.height, PictureFile.Read(file, size, static length => new byte[length]), readable)
                : new(size, PictureFile.Read(file, size, Workroom.Lend));
        }
        catch (Exception e) when (e is not OutOfMemoryException)
        {
            LogDamage(file, e);
            return null;
        }
    }

    /// <summary>White for places outside, and when no copy is kept.</summary>
    public Colour GetPixel(int x, int y)
    {
        if (!Readable || _pixels is null || Format != TextureFormat.Colour || (uint)x >= Width || (uint)y >= Height)
        {
            return Colour.White;
        }
        int i = (y * Width + x) * 4;
        return Colour.FromBytes(_pixels[i], _pixels[i + 1], _pixels[i + 2], _pixels[i + 3]);
    }

    /// <summary>Replaces a part of the picture. Main thread.</summary>
    public unsafe void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels)
    {
        _smaller = null;
        int size = (int)Format;
        if (x < 0 || y < 0 || width <= 0 || height <= 0 || x + width > Width || y + height > Height || pixels.Length < width * height * size)
        {
            throw new ArgumentException($"{width} x {height} at {x}, {y} does not fit into {Width} x {Height}.");
        }
        if (_pixels is not null)
        {
            for (int row = 0; row < height; row++)
            {
                pixels.Slice(row * width * size, width * size).CopyTo(_pixels.AsSpan(((y + row) * Width + x) * size));
            }
        }
        if (_handle != 0 && _generation == Gpu.Generation && Gpu.Gl is { } gl)
        {
            gl.BindTexture(TextureTarget.Texture2D, _handle);
            gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
            fixed (byte* p = pixels)
            {
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, FormatOf(size), PixelType.UnsignedByte, p);
            }
            _settled &= Filter != TextureFilter.Trilinear; // the smaller pictures are old now
        }
    }

    protected override void Release()
    {
        GC.SuppressFinalize(this);
        (_pixels, _smaller, _instead) = (null, null, null);
        if (_generation != Gpu.Generation)
        {
            return; // its context is gone, and another texture may have the number now
        }
        FreeTarget();
        if (_handle != 0)
        {
            uint handle = _handle;
            Gpu.Free(gl => gl.DeleteTexture(handle));
            _handle = 0;
        }
    }

    internal static void FlipRows(byte[] pixels, int rowBytes)
    {
        byte[] spare = new byte[rowBytes];
        for (int top = 0, bottom = pixels.Length - rowBytes; top < bottom; top += rowBytes, bottom -= rowBytes)
        {
            Span<byte> a = pixels.AsSpan(top, rowBytes), b = pixels.AsSpan(bottom, rowBytes);
            a.CopyTo(spare);
            b.CopyTo(a);
            spare.CopyTo(b);
        }
    }

    private static PixelFormat FormatOf(int size) => size switch
    {
        1 => PixelFormat.Red,
        2 => PixelFormat.RG,
        _ => PixelFormat.Rgba
    };

    /// <summary>Uploads it if need be, and sets how it is read.</summary>
    private unsafe void Settle(GL gl)
    {
        bool first = _handle == 0;
        if (first)
        {
            _handle = gl.GenTexture();
            _generation = Gpu.Generation;
        }
        gl.BindTexture(TextureTarget.Texture2D, _handle);
        if (first)
        {
            int size = (int)Format;
            InternalFormat inside = size switch
            {
                1 => InternalFormat.R8,
                2 => InternalFormat.RG8,
                _ => _halfFloat ? InternalFormat.Rgba16f : InternalFormat.Rgba8
            };
            gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
            if (_smaller is not null)
            {
                gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, _smaller.Count);
            }
            fixed (byte* p = _pixels)
            {
                gl.TexImage2D(TextureTarget.Texture2D, 0, inside, (uint)Width, (uint)Height, 0, FormatOf(size), PixelType.UnsignedByte, p);
            }
            for (int level = 1; level <= _smaller?.Count; level++)
            {
                fixed (byte* p = _smaller[level - 1])
                {
                    gl.TexImage2D(TextureTarget.Texture2D, level, inside, (uint)Width >> level, (uint)Height >> level, 0, PixelFormat.Rgba, PixelType.UnsignedByte, p);
                }
            }
            if (!Readable && !IsTarget)
            {
                if (_borrows)
                {
                    Workroom.TakeBack(_pixels!);
                }
                _pixels = null;
                s_onlyOnCard.AddOrUpdate(this, null);
            }
        }
        if (Filter == TextureFilter.Trilinear && _smaller is null)
        {
            gl.GenerateMipmap(TextureTarget.Texture2D);
        }
        _smaller = null;
        int wrap = (int)(Wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)(Filter == TextureFilter.Point ? GLEnum.Nearest : GLEnum.Linear));
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)(Filter switch
        {
            TextureFilter.Point => GLEnum.Nearest,
            TextureFilter.Bilinear => GLEnum.Linear,
            _ => GLEnum.LinearMipmapLinear,
        }));
        if (Aniso > 1 && !SoftwareGl.IsUsed) // Mesa's own loop over the texels can take for ever on a surface that ends beside the eye: the game froze
        {
            gl.TexParameter(TextureTarget.Texture2D, MostAniso, Math.Min(Aniso, 16f));
        }
        _settled = true;
    }
}
