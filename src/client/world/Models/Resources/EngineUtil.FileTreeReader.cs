namespace zq3d;

public static partial class EngineUtil
{
    /// <summary>Reads a list of files: "#path_count N", N folders, "#file_count M", then M lines "folder index,file name".</summary>
    /// <remarks>A line that does not fit is left out.</remarks>
    public sealed class FileTreeReader
    {
        public const string TagPathCount = "#path_count", TagFileCount = "#file_count";

        public FileTreeReader(string text)
        {
            string[] lines = text.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);
            string[] folders = Counted(lines, 0, TagPathCount);
            foreach (string line in Counted(lines, folders.Length + 1, TagFileCount))
            {
                if (line.Split(',') is [var first, var file, ..] && int.TryParse(first, out int folder) && (uint)folder < folders.Length)
                {
                    Info.Add($"{folders[folder]}/{file}");
                }
            }
        }

        public FileTree Info { get; } = new();

        /// <summary>The lines that a line with a tag and a count announces.</summary>
        private static string[] Counted(string[] lines, int at, string tag) =>
            at < lines.Length && lines[at].Split(' ') is [var word, var number, ..] && word == tag && int.TryParse(number, out int count)
                ? [.. lines.Skip(at + 1).Take(count)]
                : [];
    }
}
