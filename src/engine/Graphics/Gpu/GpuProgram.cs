/*
 * Compiles a vertex and a fragment source, links them into one OpenGL program and remembers where
 * its uniforms lie. The constructor does the work that can fail and throws with the driver's log,
 * so a finished instance is linked. Call Use before setting uniforms or drawing, since both go to
 * the current program; Free hands the deletion to Gpu.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A vertex and a fragment shader, linked. Main thread.</summary>
public sealed class GpuProgram
{
    private readonly Dictionary<string, int> _places = [];
    private readonly GL _gl;

    public GpuProgram(string name, string vertexSource, string fragmentSource)
    {
        _gl = Gpu.Gl ?? throw new InvalidOperationException("There is no OpenGL context.");
        Handle = _gl.CreateProgram();
        uint vertex = Compile(name, ShaderType.VertexShader, vertexSource), fragment = Compile(name, ShaderType.FragmentShader, fragmentSource);
        _gl.AttachShader(Handle, vertex);
        _gl.AttachShader(Handle, fragment);
        _gl.LinkProgram(Handle);
        if (_gl.GetProgram(Handle, ProgramPropertyARB.LinkStatus) == 0)
        {
            throw new InvalidOperationException($"Shader {name} does not link: {_gl.GetProgramInfoLog(Handle)}");
        }
        // The program keeps its linked code. The shaders are still attached, so OpenGL only marks
        // them here and drops them together with the program.
        _gl.DeleteShader(vertex);
        _gl.DeleteShader(fragment);
    }

    public uint Handle { get; }

    /// <summary>Where a uniform lies; -1, which OpenGL ignores, when the program has none of that name.</summary>
    public int Place(string uniform)
    {
        if (!_places.TryGetValue(uniform, out int place))
        {
            // A -1 is stored too, so a missing name asks the driver just once.
            _places[uniform] = place = _gl.GetUniformLocation(Handle, uniform);
        }
        return place;
    }

    public void Use() => _gl.UseProgram(Handle);

    public void Free()
    {
        // The copy lets the lambda hold the number alone, not this object.
        uint handle = Handle;
        Gpu.Free(gl => gl.DeleteProgram(handle));
    }

    private uint Compile(string name, ShaderType type, string source)
    {
        uint shader = _gl.CreateShader(type);
        _gl.ShaderSource(shader, source);
        _gl.CompileShader(shader);
        if (_gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
        {
            throw new InvalidOperationException($"Shader {name}, {type}: {_gl.GetShaderInfoLog(shader)}");
        }
        return shader;
    }
}
