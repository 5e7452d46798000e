/*
 * Checks how made content gets to disk and when it can be used again. A maker fills a
 * ContentOutput, a ContentFolder takes the outputs of the makers by name and writes them to its
 * target, and KeptOutput stores an output so that it needn't be made again. Each test works in a
 * temporary folder of its own, which is deleted at the end. The last test looks at the bytes of a
 * sound list without writing anything.
 */
using System.IO.Compression;
using ContentBuilder.Core;
using Xunit;

namespace ContentBuilder.Tests;

public sealed class BuilderTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("content").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Fact]
    public void A_package_is_a_zip_behind_its_header_and_the_same_bytes_every_time()
    {
        byte[] Make()
        {
            var output = new ContentOutput(_folder);
            output.Package("MP1").Add("b.png", [1, 2], options: new { Readable = true }).Add("a/c.txt", "木", "tree");
            var folder = new ContentFolder(Path.Combine(_folder, "out"));
            folder.Take("test", output);
            folder.Write();
            return File.ReadAllBytes(Path.Combine(_folder, "out/packages/MP1"));
        }
        byte[] bytes = Make();
        // Seven letters and a byte 1 make the eight bytes of the header. A zip's directory is
        // found from the end, so the reader below takes the file with its header.
        Assert.Equal("GAMEPAK\u0001"u8, bytes.AsSpan(0, 8));
        using var zip = new ZipArchive(new MemoryStream(bytes));
        // The index comes first, then the assets in the order they were added, not sorted.
        Assert.Equal(["index.json", "b.png", "a/c.txt"], zip.Entries.Select(e => e.FullName));
        // A name given to Add, such as tree, replaces the one taken from the file name, and the
        // options become fields in lower case.
        Assert.Equal("""
            {"assets":[
            {"path":"b.png","name":"b","kind":"texture","readable":true},
            {"path":"a/c.txt","name":"tree","kind":"text"}
            ]}

            """, new StreamReader(zip.Entries[0].Open()).ReadToEnd());
        // The second run writes over the first. A time stamp inside the zip would make the two
        // differ.
        Assert.Equal(bytes, Make());
    }

    [Fact]
    public void What_is_no_longer_made_goes_and_two_makers_cannot_make_one_file()
    {
        string target = Path.Combine(_folder, "out");
        Write(("one", "a.txt"), ("two", "b.txt"));
        // A new ContentFolder on the same target writes only a.txt, so b.txt from the call before
        // has to be deleted.
        Write(("one", "a.txt"));
        Assert.Equal(["a.txt", "index.json"], Directory.GetFiles(Path.Combine(target, "builtin")).Select(Path.GetFileName).Order());
        ContentException e = Assert.Throws<ContentException>(() => Write(("one", "a.txt"), ("two", "a.txt")));
        Assert.Equal("one and two both make builtin/a.txt.", e.Message);

        void Write(params (string Maker, string File)[] files)
        {
            var folder = new ContentFolder(target);
            foreach ((string maker, string file) in files)
            {
                var output = new ContentOutput(_folder);
                output.BuiltIn(file, "x");
                folder.Take(maker, output);
            }
            folder.Write();
        }
    }

    [Fact]
    public void What_was_made_is_kept_until_its_code_or_a_source_changes()
    {
        string sources = Path.Combine(_folder, "content"), kept = Path.Combine(_folder, "kept");
        Write("a.txt", "1");
        var output = new ContentOutput(sources);
        // Both ways of depending on a source are used: the text of a file and the list of files
        // that fit a pattern. The result is "1" and the count 1, so "11".
        output.Package("MP1").Add("a.txt", output.ReadText("texts/a.txt") + output.Sources("texts", "*.txt").Count(), options: new { Loud = 2 });
        output.Raw("MW1", [7]);
        output.Name("n");
        KeptOutput.Save(kept, output, "code");

        ContentOutput again = KeptOutput.Load(kept, sources, "code")!;
        // The outputs are compared by the files they write. Both go to the same target, which
        // works because the first result is already read into memory when the second is written.
        Assert.Equal(Written(output), Written(again));
        Assert.Null(KeptOutput.Load(kept, sources, "other code"));
        Write("a.txt", "2");
        Assert.Null(KeptOutput.Load(kept, sources, "code"));
        Write("a.txt", "1");
        // The old text makes the kept output valid again although the file was written anew, so
        // the content decides and not the time.
        Assert.NotNull(KeptOutput.Load(kept, sources, "code"));
        // This file was never read, but it changes what the pattern finds, and that alone makes
        // the kept output stale.
        Write("b.txt", "1");
        Assert.Null(KeptOutput.Load(kept, sources, "code"));

        void Write(string file, string text)
        {
            Directory.CreateDirectory(Path.Combine(sources, "texts"));
            File.WriteAllText(Path.Combine(sources, "texts", file), text);
        }

        string[] Written(ContentOutput content)
        {
            string target = Path.Combine(_folder, "out");
            var folder = new ContentFolder(target);
            folder.Take("test", content);
            folder.Write();
            return [.. Directory.GetFiles(target, "*", SearchOption.AllDirectories).Order().Select(f => f + Convert.ToHexString(File.ReadAllBytes(f)))];
        }
    }

    [Fact]
    public void The_client_finds_each_sound_with_its_hash_in_a_list()
    {
        var output = new ContentOutput(_folder);
        ContentPackage package = output.Package("SN000010").Add("a.ogg", [1]);
        (string _, byte[] list) = ResourceLists.Make([(package, [1, 2, 3])]).Single(l => l.Id == "FL000003");
        // 8 and 16 are the lengths of the name and of the MD5 hash that follow them. The hash is
        // of the package's finished bytes, 1 2 3, not of the sound inside.
        Assert.Equal([0, 0, 0, 1, 0, 0, 0, 10, 8, .. "SN000010"u8, 16, .. System.Security.Cryptography.MD5.HashData([1, 2, 3])], list);
    }
}
