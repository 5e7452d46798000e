/*
 * Stores what a maker made in one binary file and reads it back. Save and Load mirror each other:
 * the code mark, the sources read, loose files, packages, raw files and extra names stand in one
 * fixed order with no field names, so a change to one method needs the same change in the other.
 * Each list begins with its count and each byte array with its length. Load gives up at the first
 * mismatch, and DeleteOld thins out the folder.
 */
using System.Text.Json.Nodes;

namespace ContentBuilder.Core;

/// <summary>What a maker made last time, so that it need not run again while its code and its sources stay the same.</summary>
public static class KeptOutput
{
    /// <param name="code">See <see cref="MakerCode"/>.</param>
    /// <returns>Null when the maker must run.</returns>
    public static ContentOutput? Load(string file, string sources, string code)
    {
        if (!File.Exists(file))
        {
            return null;
        }
        var output = new ContentOutput(sources);
        using var from = new BinaryReader(File.OpenRead(file));
        try
        {
            // A different mark ends the test before the sources are read, which does no harm as
            // the reader is then dropped. The spread reads the whole list before StillHold runs,
            // leaving the reader at the loose files.
            if (from.ReadString() != code || !output.StillHold([.. List(() => (from.ReadString(), from.ReadString(), from.ReadString()))]))
            {
                return null;
            }
            output.Files.AddRange(List(ReadFile));
            // List reads lazily, and this loop needs that: an id is followed by its own files,
            // then by the next id. Collecting the ids first would read file data as ids.
            foreach (string id in List(from.ReadString))
            {
                ContentPackage package = output.Package(id);
                foreach (ContentFile content in List(ReadFile))
                {
                    package.Add(content);
                }
            }
            foreach (string id in List(from.ReadString))
            {
                output.Raw(id, Bytes());
            }
            output.ExtraNames.AddRange(List(from.ReadString));
            return output;
        }
        catch (IOException) // cut short
        {
            return null;
        }

        IEnumerable<T> List<T>(Func<T> read)
        {
            for (int left = from.ReadInt32(); left > 0; left--)
            {
                yield return read();
            }
        }

        byte[] Bytes() => from.ReadBytes(from.ReadInt32());

        ContentFile ReadFile() => new(JsonNode.Parse(from.ReadString())!.AsObject(), Bytes());
    }

    public static void Save(string file, ContentOutput output, string code)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Written under a name of this process first, so that a build that stops midway leaves no
        // half-written file under the real name.
        string fresh = $"{file}.{Environment.ProcessId}.new";
        using (var to = new BinaryWriter(File.Create(fresh)))
        {
            to.Write(code);
            List([.. output.Read], r =>
            {
                to.Write(r.Key.Path);
                to.Write(r.Key.Pattern);
                to.Write(r.Value);
            });
            List(output.Files, WriteFile);
            List([.. output.Packages], package =>
            {
                to.Write(package.Id);
                List(package.Files, WriteFile);
            });
            List([.. output.RawFiles], raw =>
            {
                to.Write(raw.Key);
                Bytes(raw.Value);
            });
            List(output.ExtraNames, to.Write);

            void List<T>(IReadOnlyCollection<T> all, Action<T> write)
            {
                to.Write(all.Count);
                foreach (T one in all)
                {
                    write(one);
                }
            }

            void Bytes(byte[] bytes)
            {
                to.Write(bytes.Length);
                to.Write(bytes);
            }

            void WriteFile(ContentFile content)
            {
                to.Write(content.Index.ToJsonString(ContentOutput.Plain));
                Bytes(content.Bytes);
            }
        }
        // Comes after the using block, since the writer must have flushed and closed the file
        // before it takes its final name.
        File.Move(fresh, file, overwrite: true);
    }

    /// <summary>Of each maker the newest few versions stay.</summary>
    public static void DeleteOld(string folder)
    {
        const int Versions = 8;
        FileInfo[] files = Directory.Exists(folder) ? new DirectoryInfo(folder).GetFiles() : [];
        // The name up to its first dot stands for the maker, so "A.1.x" and "A.2.x" share one
        // group.
        foreach (IGrouping<string, FileInfo> ofMaker in files.GroupBy(static file => file.Name.Split('.')[0]))
        {
            foreach (FileInfo old in ofMaker.OrderByDescending(static file => file.LastWriteTimeUtc).Skip(Versions))
            {
                old.Delete();
            }
        }
    }
}
