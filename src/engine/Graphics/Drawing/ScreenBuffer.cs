using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// What the cameras of the screen draw into: the window itself, a buffer with several samples a pixel for smooth edges, or a smaller one to save time.
/// </summary>
internal sealed class ScreenBuffer
{
    private uint _frame, _colour, _depth;
    private int _generation;
    private (int Width, int Height, int Samples) _size;

    /// <summary>0 is the window.</summary>
    public uint Handle { get; private set; }

    public int Width => Handle == 0 ? Screen.Width : _size.Width;

    public int Height => Handle == 0 ? Screen.Height : _size.Height;

    public bool IsSmall => Width < Screen.Width;

    /// <param name="share">Of the window's width and height.</param>
    /// <param name="always">Use no window even for one sample: the depth of a window cannot be read.</param>
    public void Begin(GL gl, int samples, float share, bool always)
    {
        if (samples <= 1 && share == 1 && !always)
        {
            Free(gl); // 30 MB, which a machine without a graphics card takes from the main memory
            Handle = 0;
            return;
        }
        (int, int, int) size = ((int)(Screen.Width * share), (int)(Screen.Height * share), samples);
        if (_generation != Gpu.Generation || _size != size)
        {
            Make(gl, size);
        }
        Handle = _frame;
    }

    /// <summary>Brings the picture into the window.</summary>
    public void End(GL gl)
    {
        if (Handle == 0)
        {
            return;
        }
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Handle);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Screen.Width, Screen.Height, ClearBufferMask.ColorBufferBit,
            IsSmall ? BlitFramebufferFilter.Linear : BlitFramebufferFilter.Nearest);
        Handle = 0;
    }

    /// <summary>Goes on in the window itself, with all its pixels. What is drawn from now on lies before everything.</summary>
    public void Widen(GL gl)
    {
        End(gl);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        gl.DepthMask(true);
        gl.ClearDepth(1);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    private void Free(GL gl)
    {
        if (_generation == Gpu.Generation && _frame != 0)
        {
            gl.DeleteFramebuffer(_frame);
            gl.DeleteRenderbuffer(_colour);
            gl.DeleteRenderbuffer(_depth);
        }
        (_frame, _size) = (0, default);
    }

    private void Make(GL gl, (int Width, int Height, int Samples) size)
    {
        Free(gl);
        _generation = Gpu.Generation;
        _size = size;
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        _colour = Part(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        _depth = Part(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);

        uint Part(InternalFormat format, FramebufferAttachment place)
        {
            uint buffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, size.Samples > 1 ? (uint)size.Samples : 0, format,
                (uint)size.Width, (uint)size.Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }
}
