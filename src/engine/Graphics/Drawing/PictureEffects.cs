/*
 * Applies the screen effects found on a camera's node to the picture in its framebuffer. Each
 * effect copies the picture into a full-size layer, works it over by passing it between two small
 * layers, and blends the result back into the same framebuffer, so a later effect builds on the
 * earlier ones. Apply and EvenOut both call Begin first, because the copies go by the size of the
 * full-size layer. All passes end in Run, which draws one triangle with a program that is made on
 * first use. GL objects belong to one Gpu.Generation and are made anew when it changes.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Bloom, sun shafts and blur: they work on what a camera has drawn, in a picture a quarter as wide and high.</summary>
internal sealed class PictureEffects
{
    private const int Share = 4;

    /// <summary>
    /// Two small layers are needed because a pass can't read the texture that it draws into. Passes
    /// go from _one to _two and back, so the finished picture is in _one, where Lay and Mix expect
    /// it.
    /// </summary>
    private readonly Layer _whole = new(), _one = new(), _two = new();
    private readonly Dictionary<string, GpuProgram> _steps = [];
    private uint _array, _depth, _depthFrame;
    private int _generation;
    /// <summary>
    /// Size of the depth copy; (0, 0) means that its texture and framebuffer don't exist yet in
    /// this generation.
    /// </summary>
    private (int, int) _depthSize;

    /// <param name="frame">Where the camera has drawn.</param>
    public void Apply(GL gl, Camera camera, uint frame, int width, int height)
    {
        Bloom? bloom = camera.Node.Get<Bloom>();
        SunShafts? shafts = camera.Node.Get<SunShafts>();
        DepthOfField? focus = camera.Node.Get<DepthOfField>();
        TiltShift? tilt = camera.Node.Get<TiltShift>();
        bool blooms = bloom is { IsOn: true, Intensity: > 0 }, shines = shafts is { IsOn: true, Intensity: > 0 };
        // Frame 0 is the window's own framebuffer. Its depth format need not match that of the
        // copy, and a depth blit needs equal formats.
        bool focuses = focus is { IsOn: true } && focus.Focus.Live() && frame != 0, tilts = tilt is { IsOn: true, BlurArea: > 0 };
        if (!blooms && !shines && !focuses && !tilts)
        {
            return;
        }
        Begin(gl, width, height);
        // At least one pixel, since a window 3 pixels wide would give 3 / 4 = 0.
        _one.Fit(gl, Math.Max(1, width / Share), Math.Max(1, height / Share));
        _two.Fit(gl, _one.Width, _one.Height);
        if (blooms)
        {
            Take(gl, frame);
            Glow(gl, bloom!, frame);
        }
        if (shines)
        {
            // Taken again, because the glow may have changed the picture since the last copy.
            Take(gl, frame);
            Shine(gl, camera, shafts!, frame);
        }
        if (focuses)
        {
            // Depth stays bound to texture unit 1 during the blur, which uses only unit 0, until
            // Lay reads it.
            TakeDepth(gl, frame);
            Blur(gl, frame);
            // Depth along the view, not the straight distance: a focus 10 ahead and 5 aside counts
            // as 10.
            float distance = Vector3.Dot(focus!.Focus!.Position - camera.Node.Position, camera.Node.Forward);
            Lay(gl, "DISTANCE", frame, new(camera.Near, camera.Far, distance, 0.15f));
        }
        if (tilts)
        {
            Blur(gl, frame);
            // A BlurArea of 3 gives 0.3; from 10 on it stays at 1.
            Lay(gl, "EDGES", frame, new(Math.Clamp(tilt!.BlurArea / 10, 0, 1), 0, 0, 0));
        }
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindVertexArray(0);
    }

    /// <summary>Evens out the steps of its edges, which a picture with few pixels shows when it is enlarged.</summary>
    public void EvenOut(GL gl, uint frame, int width, int height)
    {
        Begin(gl, width, height);
        Take(gl, frame);
        gl.Disable(EnableCap.Blend);
        // Reads the copy and writes the frame at full size; the small layers have no part in this.
        // The third value pair is the size of one pixel in texture coordinates.
        Run(gl, "STEPS", _whole, frame, width, height, new(1f / width, 1f / height, 0, 0), default);
        gl.BindVertexArray(0);
    }

    private void Begin(GL gl, int width, int height)
    {
        // In a new generation the old names mean nothing, so programs are forgotten, and the
        // cleared size makes TakeDepth create its objects again.
        if (_generation != Gpu.Generation)
        {
            _generation = Gpu.Generation;
            _steps.Clear();
            _array = gl.GenVertexArray();
            _depthSize = default;
        }
        _whole.Fit(gl, width, height);
    }

    /// <summary>A soft copy of the picture so far.</summary>
    private void Blur(GL gl, uint frame)
    {
        Take(gl, frame);
        // Same step as in Glow, but with a threshold of zero.
        Step(gl, "BRIGHT", _whole, _one, default, new(1f / _whole.Width, 1f / _whole.Height, 0, 0));
        // Blurs across, then down: two passes along one axis each cost far fewer reads than one
        // over a square.
        Step(gl, "BLUR", _one, _two, new(1f / _one.Width, 0, 0, 0));
        Step(gl, "BLUR", _two, _one, new(0, 1f / _one.Height, 0, 0));
    }

    /// <summary>Covers the picture with the soft one where the step says so.</summary>
    private void Lay(GL gl, string step, uint frame, Vector4 how)
    {
        gl.Enable(EnableCap.Blend);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        // The step's alpha says how much of the soft picture shows, while the alpha of the frame
        // is kept.
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.Zero, BlendingFactor.One);
        Run(gl, step, _one, frame, _whole.Width, _whole.Height, how, default);
        gl.Disable(EnableCap.Blend);
    }

    private unsafe void TakeDepth(GL gl, uint frame)
    {
        gl.ActiveTexture(TextureUnit.Texture1);
        // A new size gives the same texture new storage; names are generated only once in a
        // generation.
        if (_depthSize != (_whole.Width, _whole.Height))
        {
            if (_depthSize == default)
            {
                _depth = gl.GenTexture();
                _depthFrame = gl.GenFramebuffer();
            }
            _depthSize = (_whole.Width, _whole.Height);
            gl.BindTexture(TextureTarget.Texture2D, _depth);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)_whole.Width, (uint)_whole.Height, 0,
                PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Nearest);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Nearest);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _depthFrame);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _depth, 0);
            // There is no colour attachment, and without these two calls some versions of OpenGL
            // hold such a framebuffer to be incomplete.
            gl.DrawBuffer(DrawBufferMode.None);
            gl.ReadBuffer(ReadBufferMode.None);
        }
        gl.BindTexture(TextureTarget.Texture2D, _depth);
        // The scissor also cuts blits, so a rectangle left over from other drawing would leave
        // part of the copy old.
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _depthFrame);
        // Depth can be copied only with Nearest, and the source needs the same depth format as the
        // texture.
        gl.BlitFramebuffer(0, 0, _whole.Width, _whole.Height, 0, 0, _whole.Width, _whole.Height, ClearBufferMask.DepthBufferBit, BlitFramebufferFilter.Nearest);
    }

    private void Take(GL gl, uint frame)
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _whole.Frame);
        // Both rectangles are equal, which OpenGL demands if the source is multisampled.
        gl.BlitFramebuffer(0, 0, _whole.Width, _whole.Height, 0, 0, _whole.Width, _whole.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    private void Glow(GL gl, Bloom bloom, uint frame)
    {
        Colour threshold = bloom.ThresholdColour;
        // A white threshold colour with a Threshold of 0.8 gives 0.8 for each channel.
        Step(gl, "BRIGHT", _whole, _one, new(new Vector3(threshold.R, threshold.G, threshold.B) * bloom.Threshold, 0),
            new(1f / _whole.Width, 1f / _whole.Height, 0, 0));
        // Each round reaches further: with a layer 480 wide the steps are 1/480, then 2/480, and
        // so on, for one round at least and six at most.
        for (int i = 0; i < Math.Clamp(bloom.Iterations, 1, 6); i++)
        {
            Step(gl, "BLUR", _one, _two, new((i + 1f) / _one.Width, 0, 0, 0));
            Step(gl, "BLUR", _two, _one, new(0, (i + 1f) / _one.Height, 0, 0));
        }
        Mix(gl, frame, new(new Vector3(bloom.Intensity), 0));
    }

    private void Shine(GL gl, Camera camera, SunShafts shafts, uint frame)
    {
        // Without a live sun object, a point at the far distance in the sun's direction stands in
        // for it.
        Vector3 sun = shafts.Sun.Live() ? shafts.Sun.Position : camera.Node.Position + SceneLight.SunFrom * camera.Far;
        Vector3 seen = camera.WorldToViewport(sun);
        if (seen.Z <= 0)
        {
            return; // behind the camera
        }
        // The last value is width by height, 1920 / 1080 = 1.78, without which a circle around the
        // sun would be measured as an ellipse.
        Step(gl, "SUN", _whole, _one, new(seen.X, seen.Y, shafts.MostRadius, (float)_whole.Width / _whole.Height));
        float length = shafts.BlurRadius / 60;
        // The length doubles each round: a BlurRadius of 6 gives passes of 0.1 and 0.14, then 0.2
        // and 0.28.
        for (int i = 0; i < Math.Clamp(shafts.Iterations, 1, 4); i++, length *= 2)
        {
            Step(gl, "RAYS", _one, _two, new(seen.X, seen.Y, length, 0));
            Step(gl, "RAYS", _two, _one, new(seen.X, seen.Y, length * 1.4f, 0));
        }
        Mix(gl, frame, shafts.Colour.ToVector() * shafts.Intensity);
    }

    /// <summary>Adds the small picture so that nothing becomes brighter than white.</summary>
    private void Mix(GL gl, uint frame, Vector4 strength)
    {
        gl.Enable(EnableCap.Blend);
        gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        // The result is s + d * (1 - s): 0.5 laid on 0.6 gives 0.8, where plain adding would give
        // 1.1.
        gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.OneMinusSrcColor, BlendingFactor.Zero, BlendingFactor.One);
        Run(gl, "ADD", _one, frame, _whole.Width, _whole.Height, strength, default);
        gl.Disable(EnableCap.Blend);
    }

    private void Step(GL gl, string step, Layer from, Layer into, Vector4 a, Vector4 b = default)
    {
        gl.Disable(EnableCap.Blend);
        Run(gl, step, from, into.Frame, into.Width, into.Height, a, b);
    }

    /// <summary>
    /// Leaves blending to the caller, so whoever calls this directly must set it first; Step turns
    /// it off.
    /// </summary>
    private void Run(GL gl, string step, Layer from, uint frame, int width, int height, Vector4 a, Vector4 b)
    {
        if (!_steps.TryGetValue(step, out GpuProgram? program))
        {
            // The step's name becomes a define, so one source gives a program for each step, kept
            // until the generation changes.
            _steps[step] = program = ProgramSource.Make("screen", $"#define {step}", "post");
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        program.Use();
        gl.Uniform4(program.Place("uA"), a);
        gl.Uniform4(program.Place("uB"), b);
        // Unit 1 is where TakeDepth leaves its texture.
        gl.Uniform1(program.Place("uDepth"), 1);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, from.Texture);
        gl.BindVertexArray(_array);
        // The vertex array has no attributes, so the program can go only by the number of the
        // vertex.
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        DrawStats.Draw(1, BatchEnd.Shader);
    }

    /// <summary>A picture between two steps.</summary>
    private sealed class Layer
    {
        private int _generation;

        public uint Frame { get; private set; }
        public uint Texture { get; private set; }
        public int Width { get; private set; }
        public int Height { get; private set; }

        /// <summary>
        /// Must run before Frame or Texture is used. Storage is made again when the size or the
        /// generation changes, and what the layer held is lost.
        /// </summary>
        public unsafe void Fit(GL gl, int width, int height)
        {
            if (_generation == Gpu.Generation && Width == width && Height == height)
            {
                return;
            }
            if (_generation != Gpu.Generation)
            {
                _generation = Gpu.Generation;
                Texture = gl.GenTexture();
                Frame = gl.GenFramebuffer();
            }
            (Width, Height) = (width, height);
            gl.ActiveTexture(TextureUnit.Texture0);
            gl.BindTexture(TextureTarget.Texture2D, Texture);
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
            // There are no smaller mip levels, which the default filter would require before the
            // texture could be read.
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
            // Reads beyond the edge get the edge pixel; repeating would bring in colour from the
            // opposite side.
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture, 0);
        }
    }
}
