using ContentBuilder.Core;

namespace ContentBuilder.Tests;

internal static class Sources
{
    /// <summary>The repository's own content.</summary>
    public static ContentOutput Open()
    {
        string root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Game.slnx")))
        {
            root = Path.GetDirectoryName(root)!;
        }
        return new ContentOutput(Path.Combine(root, "content"));
    }
}
