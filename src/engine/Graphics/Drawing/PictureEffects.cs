using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Bloom and sun shafts: they work on what a camera has drawn, in a picture a quarter as wide and high.</summary>
internal sealed class PictureEffects
{
    private const int Share = 4;

    private readonly Layer _whole = new(), _one = new(), _two = new();
    private readonly Dictionary<string, GpuProgram> _steps = [];
    private uint _array;
    private int _generation;

    /// <param name="frame">Where the camera has drawn.</param>
    public void Apply(GL gl, Camera camera, uint frame, int width, int height)
    {
        Bloom? bloom = camera.Node.Get<Bloom>();
        SunShafts? shafts = camera.Node.Get<SunShafts>();
        bool blooms = bloom is { IsOn: true, Intensity: > 0 }, shines = shafts is { IsOn: true, Intensity: > 0 };
        if (!blooms && !shines)
        {
            return;
        }
        if (_generation != Gpu.Generation)
        {
            _generation = Gpu.Generation;
            _steps.Clear();
            _array = gl.GenVertexArray();
        }
        _whole.Fit(gl, width, height);
        _one.Fit(gl, Math.Max(1, width / Share), Math.Max(1, height / Share));
        _two.Fit(gl, _one.Width, _one.Height);
        if (blooms)
        {
            Take(gl, frame);
            Glow(gl, bloom!, frame);
        }
        if (shines)
        {
            Take(gl, frame);
            Shine(gl, camera, shafts!, frame);
        }
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindVertexArray(0);
    }

    private void Take(GL gl, uint frame)
    {
        gl.Disable(EnableCap.ScissorTest);
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, _whole.Frame);
        gl.BlitFramebuffer(0, 0, _whole.Width, _whole.Height, 0, 0, _whole.Width, _whole.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    private void Glow(GL gl, Bloom bloom, uint frame)
    {
        Colour threshold = bloom.ThresholdColour;
        Step(gl, "BRIGHT", _whole, _one, new(new Vector3(threshold.R, threshold.G, threshold.B) * bloom.Threshold, 0), new(1f / _whole.Width, 1f / _whole.Height, 0, 0));
        for (int i = 0; i < Math.Clamp(bloom.Iterations, 1, 6); i++)
        {
            Step(gl, "BLUR", _one, _two, new((i + 1f) / _one.Width, 0, 0, 0));
            Step(gl, "BLUR", _two, _one, new(0, (i + 1f) / _one.Height, 0, 0));
        }
        Mix(gl, frame, new(new Vector3(bloom.Intensity), 0));
    }

    private void Shine(GL gl, Camera camera, SunShafts shafts, uint frame)
    {
        Vector3 sun = shafts.Sun.Live() ? shafts.Sun.Position : camera.Node.Position + SceneLight.SunFrom * camera.Far;
        Vector3 seen = camera.WorldToViewport(sun);
        if (seen.Z <= 0)
        {
            return; // behind the camera
        }
        Step(gl, "SUN", _whole, _one, new(seen.X, seen.Y, shafts.MostRadius, (float)_whole.Width / _whole.Height));
        float length = shafts.BlurRadius / 60;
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
        gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.OneMinusSrcColor, BlendingFactor.Zero, BlendingFactor.One);
        Run(gl, "ADD", _one, frame, _whole.Width, _whole.Height, strength, default);
        gl.Disable(EnableCap.Blend);
    }

    private void Step(GL gl, string step, Layer from, Layer into, Vector4 a, Vector4 b = default)
    {
        gl.Disable(EnableCap.Blend);
        Run(gl, step, from, into.Frame, into.Width, into.Height, a, b);
    }

    private void Run(GL gl, string step, Layer from, uint frame, int width, int height, Vector4 a, Vector4 b)
    {
        if (!_steps.TryGetValue(step, out GpuProgram? program))
        {
            _steps[step] = program = ProgramSource.Make("screen", $"#define {step}", "post");
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        program.Use();
        gl.Uniform4(program.Place("uA"), a);
        gl.Uniform4(program.Place("uB"), b);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, from.Texture);
        gl.BindVertexArray(_array);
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
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)GLEnum.Linear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)GLEnum.Linear);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture, 0);
        }
    }
}
