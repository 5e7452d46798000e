/*
 * Gives a texture framebuffers, so that cameras can draw into it. FrameHandle makes them when
 * first asked in each Gpu generation, and Finish must follow the drawing. With several samples a
 * pixel, drawing goes to _smoothFrame and Finish blits it into _frame, whose colour is the texture
 * itself; otherwise drawing reaches _frame directly. Read takes its pixels from _frame, so it
 * misses what Finish has not brought there.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Textures that cameras draw into.</summary>
public sealed partial class Texture
{
    private readonly bool _halfFloat;
    private readonly int _depthBits;
    /// <summary>
    /// The smooth pair stays 0 unless there are several samples; _depth hangs on whichever frame is
    /// drawn into.
    /// </summary>
    private uint _frame, _depth, _smoothFrame, _smoothColour;
    /// <summary>
    /// Handles count only in the generation that made them.
    /// </summary>
    private int _frameGeneration;

    private Texture(int width, int height, int depthBits, bool halfFloat)
    {
        Width = Math.Max(width, 1);
        Height = Math.Max(height, 1);
        IsTarget = true;
        IsPremultiplied = true; // what blends into an empty picture comes out so
        _depthBits = depthBits;
        _halfFloat = halfFloat;
    }

    public bool IsTarget { get; }

    /// <summary>The last picture stays until a camera draws again.</summary>
    /// <param name="depthBits">0 for none, 16, 24 or 32.</param>
    /// <param name="halfFloat">Keeps values above 1.</param>
    public static Texture NewTarget(int width, int height, int depthBits = 24, bool halfFloat = false) => new(width, height, depthBits, halfFloat);

    /// <summary>The framebuffer that cameras draw into; 0 without a context. <see cref="Finish"/> brings its picture into the texture.</summary>
    internal uint FrameHandle
    {
        get
        {
            // MakeFrames attaches Handle as the colour, so it must not be 0.
            if (IsTarget && Handle != 0 && _frameGeneration != Gpu.Generation)
            {
                MakeFrames(Gpu.Gl!, SceneRenderer.Samples);
            }
            return _smoothFrame != 0 ? _smoothFrame : _frame;
        }
    }

    /// <summary>What it shows now, four bytes a pixel, bottom row first; zeros without a context. Slow: the card must finish first.</summary>
    public unsafe byte[] Read()
    {
        byte[] pixels = new byte[Width * Height * 4];
        // Asking for FrameHandle makes missing frames, which start cleared, so a target never
        // drawn into reads as zeros.
        if (FrameHandle != 0 && Gpu.Gl is { } gl)
        {
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _frame);
            // Rows follow each other without gaps; an alignment of 8 would stretch a row of 3
            // pixels from 12 bytes to 16.
            gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
            fixed (byte* p = pixels)
            {
                gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
            }
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        }
        return pixels;
    }

    /// <summary>After drawing: mixes the samples of each pixel.</summary>
    internal void Finish(GL gl)
    {
        if (_smoothFrame != 0 && _frameGeneration == Gpu.Generation)
        {
            // A scissor left on would cut the blit too.
            gl.Disable(EnableCap.ScissorTest);
            gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _smoothFrame);
            gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _frame);
            gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        }
        // Trilinear turns _settled off; any other filter leaves it as it was.
        _settled &= Filter != TextureFilter.Trilinear; // the smaller pictures are old now
    }

    private void MakeFrames(GL gl, int samples)
    {
        // Set before anything can fail, so a frame that cannot be drawn into is logged once a
        // generation, not at each use.
        _frameGeneration = Gpu.Generation;
        (_smoothFrame, _smoothColour, _depth) = (0, 0, 0);
        _frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Handle, 0);
        // Scissor and colour mask limit a clear as well, and the whole texture must start
        // transparent.
        gl.Disable(EnableCap.ScissorTest);
        gl.ColorMask(true, true, true, true);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit);
        if (samples > 1)
        {
            _smoothFrame = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _smoothFrame);
            _smoothColour = Part(_halfFloat ? InternalFormat.Rgba16f : InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
        // Part attaches to the framebuffer bound last, so depth must come after the smooth frame
        // is bound.
        if (_depthBits > 0)
        {
            // Values between round up: 20 gives 24 bits.
            _depth = Part(_depthBits switch
            {
                <= 16 => InternalFormat.DepthComponent16,
                <= 24 => InternalFormat.DepthComponent24,
                _ => InternalFormat.DepthComponent32f
            }, FramebufferAttachment.DepthAttachment);
        }
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
        {
            Log.Error($"{this} of {Width} x {Height} cannot be drawn into.");
        }

        uint Part(InternalFormat format, FramebufferAttachment place)
        {
            uint buffer = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
            // Colour and depth need the same number of samples, or the frame is incomplete.
            gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, samples > 1 ? (uint)samples : 0, format, (uint)Width, (uint)Height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
            return buffer;
        }
    }

    private void FreeTarget()
    {
        // Handles of an older generation went with their context; the same numbers may now name
        // other objects.
        if (_frameGeneration == Gpu.Generation && _frame != 0)
        {
            (uint frame, uint depth, uint smoothFrame, uint smoothColour) = (_frame, _depth, _smoothFrame, _smoothColour);
            // The action holds copies of the numbers, so clearing _frame below does not change
            // what it deletes.
            Gpu.Free(gl =>
            {
                gl.DeleteFramebuffer(frame);
                // OpenGL ignores a 0 here, so parts that were not made need no check.
                gl.DeleteFramebuffer(smoothFrame);
                gl.DeleteRenderbuffer(depth);
                gl.DeleteRenderbuffer(smoothColour);
            });
            _frame = 0;
        }
    }
}
