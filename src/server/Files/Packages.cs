using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace Server;

/// <summary>The files that the world hands out, by their ids.</summary>
public static class Packages
{
    private const string Thumbnails = "thumbnail/large/";

    /// <summary>What stands before the number of a picture in its id, and the folder that has it.</summary>
    private static readonly Dictionary<string, string> s_pictures = new()
    {
        [GuidancePictures.Folder] = "guidance",
        [Piece.PictureFolder] = "collection",
        [GachaFields.PictureFolder] = "draws",
    };

    private static readonly ConcurrentDictionary<string, (byte[] Hash, int Size)> s_known = new();

    /// <summary>The folder of all content.</summary>
    internal static string Content { get; } = Find();

    /// <returns>Null when there is no such file.</returns>
    public static (byte[] Hash, int Size)? Look(string id)
    {
        if (s_known.TryGetValue(id, out (byte[], int) known))
        {
            return known;
        }
        using Stream? file = Open(id);
        return file is null ? null : s_known[id] = (MD5.HashData(file), (int)file.Length);
    }

    /// <returns>Null when there is no such file.</returns>
    public static Stream? Open(string id)
    {
        if (ZoneData.Find(id) is { } tables)
        {
            return new MemoryStream(tables);
        }
        if (id.StartsWith(Thumbnails, StringComparison.Ordinal) && int.TryParse(id[Thumbnails.Length..].Split('_')[0], out int item))
        {
            id = $"TH{item:000000}"; // the same for each kind of body
        }
        id = PhotoPictures.FileOf(id) ?? id;
        string? folder = s_pictures.GetValueOrDefault(id[..(id.IndexOf('/') + 1)]);
        string name = folder is null ? id : id[(id.IndexOf('/') + 1)..];
        string path = folder is null ? Path.Combine(Content, "packages", name) : Path.Combine(Content, "builtin", folder, $"{name}.png");
        return name.Length is > 0 and <= 64 && name.All(char.IsAsciiLetterOrDigit) && File.Exists(path) ? File.OpenRead(path) : null;
    }

    /// <summary>A published program has its content beside it; one in the repository finds what was built there.</summary>
    private static string Find()
    {
        for (DirectoryInfo? folder = new(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            foreach (string name in (string[])["content", Path.Combine("artifacts", "content")])
            {
                string path = Path.Combine(folder.FullName, name);
                if (Directory.Exists(Path.Combine(path, "packages")))
                {
                    return path;
                }
            }
        }
        return "content";
    }
}
