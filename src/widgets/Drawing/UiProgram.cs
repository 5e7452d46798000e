using Silk.NET.OpenGL;

namespace Widgets;

/// <summary>The interface's shader for a number of textures and clip rectangles.</summary>
/// <remarks>Software drivers read every texture that a branch might need, and are slow with loops, so each case has its own program.</remarks>
internal sealed class UiProgram
{

    private const string VertexSource = """
        #version 330 core
        layout(location = 0) in vec3 place;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 colour;
        layout(location = 3) in uint look;
        uniform vec2 perPixel;
        out vec2 at;
        out vec4 tint;
        flat out uint number;
        flat out float smaller;
        flat out vec3 kind; // one of them is 1: glyph, straight, plain
        void main()
        {
            at = uv;
            tint = colour;
            number = look & 255u;
            uint k = look >> 8 & 255u;
            kind = vec3(k == 1u, k == 2u, k == 3u);
            smaller = float(look >> 16) / 16.0;
            gl_Position = vec4(place.xy * perPixel - place.z, 0, place.z);
        }
        """;

    private const string FragmentSource = """
        in vec2 at;
        in vec4 tint;
        flat in uint number;
        flat in float smaller;
        flat in vec3 kind;
        uniform sampler2D textures[TEXTURES];
        uniform vec2 corner;
        #if CUTS > 0
        uniform vec4 toBox[CUTS];
        uniform vec4 boxes[CUTS]; // origin, steepness
        #endif
        out vec4 colour;

        vec4 read()
        {
        #if TEXTURES > 2
            switch (number)
            {
                case 2u: return textureLod(textures[2], at, smaller);
                case 3u: return textureLod(textures[3], at, smaller);
                case 4u: return textureLod(textures[4], at, smaller);
                case 5u: return textureLod(textures[5], at, smaller);
                case 6u: return textureLod(textures[6], at, smaller);
                case 7u: return textureLod(textures[7], at, smaller);
            }
        #endif
            return number == 0u ? textureLod(textures[0], at, smaller) : textureLod(textures[1], at, smaller);
        }

        void main()
        {
            vec4 c = read();
            c.rgb *= mix(1.0, c.a, kind.y);
            c = mix(c, vec4(c.r), kind.x);
            colour = tint * mix(c, vec4(1), kind.z);
        #if CUTS > 0
            for (int i = 0; i < CUTS; i++)
            {
                vec2 p = gl_FragCoord.xy - corner - boxes[i].xy;
                p = vec2(dot(toBox[i].xy, p), dot(toBox[i].zw, p));
                vec2 inside = clamp((1.0 - abs(p)) * boxes[i].zw, 0.0, 1.0);
                colour *= inside.x * inside.y;
            }
        #endif
        }
        """;

    private static readonly Dictionary<(int, int), UiProgram> s_all = [];

    private readonly GL _gl;
    private readonly GpuProgram _program;
    private readonly int _perPixel, _corner, _toBox, _boxes;

    private UiProgram(GL gl, int textures, int cuts)
    {
        _gl = gl;
        _program = new($"interface, {textures} textures, {cuts} cuts", VertexSource,
            $"#version 330 core\n#define TEXTURES {textures}\n#define CUTS {cuts}\n{FragmentSource}");
        (_perPixel, _corner, _toBox, _boxes) = (_program.Place("perPixel"), _program.Place("corner"), _program.Place("toBox"), _program.Place("boxes"));
        _program.Use();
        for (int i = 0; i < textures; i++)
        {
            gl.Uniform1(_program.Place($"textures[{i}]"), i);
        }
    }

    public static UiProgram For(GL gl, UiBatch batch)
    {
        (int, int) key = (batch.TextureCount <= 2 ? 2 : UiBatch.MostTextures, batch.Clip!.Count);
        if (!s_all.TryGetValue(key, out UiProgram? program) || program._gl != gl)
        {
            s_all[key] = program = new(gl, key.Item1, key.Item2);
        }
        return program;
    }

    /// <param name="size">The viewport in pixels.</param>
    /// <param name="corner">Its lower left corner in the target.</param>
    public void Use(Vector2 size, Vector2 corner)
    {
        _program.Use();
        _gl.Uniform2(_perPixel, 2 / size.X, 2 / size.Y);
        _gl.Uniform2(_corner, corner.X, corner.Y);
    }

    public void Cut(ClipSet clip, Vector2 corner)
    {
        Vector2 min = corner + clip.Min, max = corner + clip.Max;
        int left = (int)MathF.Floor(min.X), bottom = (int)MathF.Floor(min.Y);
        _gl.Scissor(left, bottom, (uint)Math.Max(0, (int)MathF.Ceiling(max.X) - left), (uint)Math.Max(0, (int)MathF.Ceiling(max.Y) - bottom));
        ReadOnlySpan<ClipCut> cuts = clip.Cuts;
        if (cuts.Length == 0)
        {
            return;
        }
        Span<float> toBox = stackalloc float[4 * ClipSet.MostCuts], boxes = stackalloc float[4 * ClipSet.MostCuts];
        for (int i = 0; i < cuts.Length; i++)
        {
            cuts[i].ToBox.CopyTo(toBox[(i * 4)..]);
            cuts[i].Origin.CopyTo(boxes[(i * 4)..]);
            cuts[i].Steepness.CopyTo(boxes[(i * 4 + 2)..]);
        }
        _gl.Uniform4(_toBox, (uint)cuts.Length, toBox);
        _gl.Uniform4(_boxes, (uint)cuts.Length, boxes);
    }
}
