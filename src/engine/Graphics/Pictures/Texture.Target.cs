using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Textures that cameras draw into.</summary>
public sealed partial class Texture
{
    private readonly bool _halfFloat;
    private readonly int _depthBits;
    private uint _frame, _depth;

    private Texture(int width, int height, int depthBits, bool halfFloat)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        IsTarget = true;
        _depthBits = depthBits;
        _halfFloat = halfFloat;
    }

    public bool IsTarget { get; }

    /// <summary>The last picture stays until a camera draws again.</summary>
    /// <param name="depthBits">0 for none, 16, 24 or 32.</param>
    /// <param name="halfFloat">Keeps values above 1.</param>
    public static Texture NewTarget(int width, int height, int depthBits = 24, bool halfFloat = false) => new(width, height, depthBits, halfFloat);

    /// <summary>The framebuffer that draws into this texture; 0 without a context.</summary>
    internal uint FrameHandle
    {
        get
        {
            if (IsTarget && Handle != 0 && _frame == 0)
            {
                MakeFrame(Gpu.Gl!);
            }
            return _frame;
        }
    }

    /// <summary>What it shows now, four bytes a pixel, bottom row first; zeros without a context. Slow: the card must finish first.</summary>
    public unsafe byte[] Read()
    {
        byte[] pixels = new byte[Width * Height * 4];
        if (Gpu.Gl is { } gl && FrameHandle != 0)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
            gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
            fixed (byte* p = pixels)
            {
                gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
            }
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        }
        return pixels;
    }

    private void MakeFrame(GL gl)
    {
        uint colour = Handle;
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, colour, 0);
        if (_depthBits > 0)
        {
            _depth = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _depth);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, _depthBits switch
            {
                <= 16 => InternalFormat.DepthComponent16,
                <= 24 => InternalFormat.DepthComponent24,
                _ => InternalFormat.DepthComponent32f
            }, (uint)Width, (uint)Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, RenderbufferTarget.Renderbuffer, _depth);
        }
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
        {
            Log.Error($"{this} of {Width} x {Height} cannot be drawn into.");
        }
    }

    private void FreeTarget()
    {
        if (_frame != 0)
        {
            uint frame = _frame, depth = _depth;
            Gpu.Free(gl =>
            {
                gl.DeleteFramebuffer(frame);
                gl.DeleteRenderbuffer(depth);
            });
            _frame = _depth = 0;
        }
    }
}
