namespace Widgets;

/// <summary>Quads for one draw call, or the 3D models that come after a panel.</summary>
internal sealed class UiBatch
{
    public const int MostTextures = 8;

    public int FirstQuad { get; set; }

    public int QuadCount { get; set; }

    public ClipSet? Clip { get; set; }

    public Texture?[] Textures { get; } = new Texture?[MostTextures];

    public int TextureCount { get; set; }

    /// <summary>Not empty when the batch is no quads but the models of a panel.</summary>
    public List<Renderer> Models { get; } = [];

    public BatchEnd End { get; set; }

    public void Clear()
    {
        Array.Clear(Textures);
        TextureCount = QuadCount = 0;
        Models.Clear();
        Clip = null;
    }

    /// <returns>-1 when all places are taken.</returns>
    public int NumberOf(Texture texture)
    {
        for (int i = 0; i < TextureCount; i++)
        {
            if (Textures[i] == texture)
            {
                return i;
            }
        }
        if (TextureCount == MostTextures)
        {
            return -1;
        }
        Textures[TextureCount] = texture;
        return TextureCount++;
    }
}
