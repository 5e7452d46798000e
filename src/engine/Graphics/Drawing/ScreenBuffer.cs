using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What the cameras of the screen draw into: the window itself, or a buffer with several samples a pixel for smooth edges.</summary>
internal sealed class ScreenBuffer
{
    private uint _frame, _colour, _depth;
    private int _generation;
    private (int, int, int) _size;

    /// <summary>0 is the window.</summary>
    public uint Handle { get; private set; }

    /// <param name="always">Use no window even for one sample: the depth of a window cannot be read.</param>
    public void Begin(GL gl, int samples, bool always)
    {
        if (samples <= 1 && !always)
        {
            Handle = 0;
            return;
        }
        if (_generation != Gpu.Generation || _size != (Screen.Width, Screen.Height, samples))
        {
            Make(gl, samples);
        }
        Handle = _frame;
    }

    /// <summary>Brings the picture into the window.</summary>
    public void End(GL gl)
    {
        if (Handle != 0)
        {
            Resolve(gl, 0);
            Handle = 0;
        }
    }

    /// <summary>Copies what was drawn so far into another buffer of the same size.</summary>
    public void Resolve(GL gl, uint into)
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Handle);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, into);
        gl.BlitFramebuffer(0, 0, Screen.Width, Screen.Height, 0, 0, Screen.Width, Screen.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    private void Make(GL gl, int samples)
    {
        if (_generation == Gpu.Generation)
        {
            gl.DeleteFramebuffer(_frame);
            gl.DeleteRenderbuffer(_colour);
            gl.DeleteRenderbuffer(_depth);
        }
        _generation = Gpu.Generation;
        _size = (Screen.Width, Screen.Height, samples);
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        _colour = Part(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        _depth = Part(InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment);

        uint Part(InternalFormat format, FramebufferAttachment place)
        {
            uint buffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples > 1 ? (uint)samples : 0, format, (uint)Screen.Width, (uint)Screen.Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }
}
