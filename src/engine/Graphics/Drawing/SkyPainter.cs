/*
 * Covers the viewport with one triangle and colours it from the camera's axes and the light mood.
 * DrawVisible calls it between solid and see-through surfaces. The program and vertex array are
 * made on the first draw and again whenever Gpu.Generation changes.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Fills the background of cameras that clear to the sky.</summary>
internal sealed class SkyPainter
{
    private GpuProgram? _program;
    private uint _array;
    private int _generation;

    public void Draw(GL gl, Camera camera)
    {
        if (_generation != Gpu.Generation)
        {
            _program = ProgramSource.Make("screen", fragment: "sky");
            _array = gl.GenVertexArray();
            _generation = Gpu.Generation;
        }
        LightMood mood = camera.Mood ?? SceneLook.Mood;
        // Half the height of the view at distance 1. Dividing by 360 halves the angle as well: a
        // Fov of 60 gives tan 30°, about 0.58. An orthographic camera has no angle and gets a
        // fixed 0.5.
        float high = camera.Ortho ? 0.5f : MathF.Tan(camera.Fov * MathF.PI / 360);
        GpuProgram program = _program!;
        program.Use();
        Set("uRight", camera.Node.Right * high * camera.Aspect);
        Set("uUp", camera.Node.Up * high);
        Set("uForward", camera.Node.Forward);
        Set("uTop", Tint(mood.SkyTop));
        Set("uHigh", Tint(mood.SkyHigh));
        Set("uLow", Tint(mood.SkyLow));
        Set("uHorizon", Tint(mood.Horizon));
        Set("uSunColour", Vector3.Lerp(new(mood.Rim.R, mood.Rim.G, mood.Rim.B), Vector3.One, 0.5f));
        Set("uSunWay", camera.Mood is { } own ? Vector3.Normalize(own.SunFrom) : SceneLight.SunFrom);
        gl.Enable(EnableCap.DepthTest); // it lies at the far end
        // Cleared depth is 1, the same as the far end, so Less would reject the sky everywhere.
        gl.DepthFunc(DepthFunction.Lequal);
        gl.DepthMask(false);
        gl.Disable(EnableCap.Blend);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(_array);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        DrawStats.Draw(1, BatchEnd.Shader);

        void Set(string name, Vector3 value) => gl.Uniform3(program.Place(name), value);

        static Vector3 Tint(Colour c)
        {
            // White leaves the mood's colour unchanged.
            Colour sky = SceneLook.Sky.Live() ? SceneLook.Sky.Colour : Colour.White;
            return new(c.R * sky.R, c.G * sky.G, c.B * sky.B);
        }
    }
}
