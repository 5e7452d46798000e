/*
 * Puts GLSL text together from embedded resources and makes a GpuProgram of it. Resource texts are
 * kept after the first read, so programs that differ only in their switches share them.
 */
using System.Text;

namespace Engine;

/// <summary>Reads the programs that lie beside the drawing code, and puts switches in front of them.</summary>
internal static class ProgramSource
{
    private static readonly Dictionary<string, string> s_read = [];

    public static GpuProgram Make(string name, string defines = "", string? fragment = null) =>
        new(name, Text($"{name}.vert", defines), Text($"{fragment ?? name}.frag", defines));

    private static string Text(string file, string defines) => $"#version 330 core\n{defines}\n{Read("scene.glsl")}\n#line 1\n{Read(file)}";

    private static string Read(string file)
    {
        if (!s_read.TryGetValue(file, out string? text))
        {
            using Stream stream = typeof(ProgramSource).Assembly.GetManifestResourceStream(file) ?? throw new FileNotFoundException(file);
            using var reader = new StreamReader(stream, Encoding.UTF8);
            s_read[file] = text = reader.ReadToEnd();
        }
        return text;
    }
}
