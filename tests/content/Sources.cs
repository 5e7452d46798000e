/*
 * Finds the repository by climbing from the folder of the test program to the one that holds
 * Game.slnx.
 */
using ContentBuilder.Core;

namespace ContentBuilder.Tests;

internal static class Sources
{
    /// <summary>The folder of the repository.</summary>
    public static string Root
    {
        get
        {
            string root = AppContext.BaseDirectory;
            while (!File.Exists(Path.Combine(root, "Game.slnx")))
            {
                // Above the topmost folder this gives null, and Path.Combine then throws, so the
                // climb can't run forever.
                root = Path.GetDirectoryName(root)!;
            }
            return root;
        }
    }

    /// <summary>The repository's own content.</summary>
    public static ContentOutput Open() => new(Path.Combine(Root, "content"));
}
