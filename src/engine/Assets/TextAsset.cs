using System.Text;

namespace Engine;

/// <summary>A file as it is.</summary>
public sealed class TextAsset(string name, byte[] bytes) : EngineObject
{
    private string? _text;

    public override string Name { get; set; } = name;

    public byte[] Bytes { get; } = bytes;

    /// <summary>The bytes as UTF-8, without a byte order mark.</summary>
    public string Text => _text ??= Encoding.UTF8.GetString(Bytes.AsSpan().StartsWith(Encoding.UTF8.Preamble)
        ? Bytes.AsSpan(Encoding.UTF8.Preamble.Length) : Bytes);
}
