/*
 * Stores file paths split into folder and file name, with the text of each folder kept once and
 * referred to by index. GetFiles joins them again in the order of adding, and a path added twice
 * comes out twice.
 */
namespace zq3d;

public static partial class EngineUtil
{
    /// <summary>The files of some folders of built-in resources.</summary>
    public sealed class FileTree
    {
        private readonly List<string> m_pathList = [];
        private readonly List<FilePath> m_files = [];

        public void Add(string path)
        {
            // For "a/b/c.png" the folder is "a/b" and the file "c.png"; without a slash the index
            // is -1, which Math.Max turns into an empty folder.
            int slash = path.LastIndexOf('/');
            string folder = path[..Math.Max(slash, 0)], file = path[(slash + 1)..];
            if (file.Length == 0)
            {
                return;
            }
            if (!m_pathList.Contains(folder))
            {
                m_pathList.Add(folder);
            }
            m_files.Add(new(m_pathList.IndexOf(folder), file));
        }

        public string[] GetFiles() => [.. m_files.Select(file => $"{m_pathList[file.PathIndex]}/{file.FileName}")];

        /// <param name="PathIndex">Of its folder.</param>
        public sealed record FilePath(int PathIndex = -1, string FileName = "");
    }
}
