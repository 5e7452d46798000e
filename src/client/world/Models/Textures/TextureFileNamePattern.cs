namespace zq3d;

/// <summary>The names of a family of textures: "face_???" or "face_000" stands for face_000, face_001 and so on.</summary>
public sealed class TextureFileNamePattern
{
    private string m_pattern = "";

    public void SetPattern(string? pattern) => m_pattern = pattern ?? "";

    public bool IsEmpty() => m_pattern.Length == 0;

    public string MakeFileName(int index) => Utilzq3d.expandEnvString(m_pattern, index);
}
