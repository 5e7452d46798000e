/*
 * Checks that the file cache keeps its promises through kills, damaged lists, full disks and
 * hostile ids. Most tests store something, spoil files or the list by hand, call KillAndStart and
 * look at what Load gives: the content, "none" when the cache has nothing fitting, or "Error" when
 * a file no longer matches its hash. CacheLib keeps its state in statics, and waiting writes and
 * time limits move only with cachingProceed and the bench's clock.
 */
using Engine;
using Xunit;
using yxMobile;

namespace ClientTests;

public sealed class CacheTests : ResourceBench
{
    [Fact]
    public void What_was_stored_is_there_after_the_next_start()
    {
        Store("MP000010", "map");
        Store("MV000001", "film");
        // The comma and the slashes in this id would break a list line or a path if they were
        // written out raw.
        CacheLib.cachingExpireCache(Bytes("banner"), Hash(Bytes("banner")), "https://a/b,c.png", new DateTime(2026, 5, 4, 3, 7, 0), true);
        KillAndStart();
        Assert.Equal(("map", "film", "banner"), (Load("MP000010", Hash(Bytes("map"))), Load("MV000001"), Load("https://a/b,c.png")));
        // A file with another hash than the one asked for counts as absent.
        Assert.Equal("none", Load("MP000010", Hash(Bytes("a newer map"))));
        Clock.Pass(600);
        Assert.False(CacheLib.isExistExpireCache("https://a/b,c.png", ""));
        // Once expired, the file itself is gone from the disk and only the list is left.
        Assert.Equal(["expireCacheFileList.txt"], Directory.GetFiles(InCache("expireCache")).Select(Path.GetFileName));
    }

    /// <summary>Each case is what a kill leaves between two steps of a write.</summary>
    [Theory]
    [InlineData("half a file beside the old one")]
    [InlineData("a file that no list knows")]
    [InlineData("a newer file than the list says")]
    [InlineData("half a list beside the old one")]
    [InlineData("a list with a file that is gone")]
    public void A_kill_at_any_moment_loses_nothing_that_was_written(string moment)
    {
        Store("MP000010", "map");
        Store("MI000020", "model");
        string unfinished = "";
        switch (moment)
        {
            case "half a file beside the old one":
                // Unfinished writes are named after the target, a process number and .new.
                unfinished = InCache("MP000010.1.new");
                File.WriteAllText(unfinished, "a ne");
                break;
            case "a file that no list knows":
                File.WriteAllText(InCache("MI000030"), "new");
                break;
            case "a newer file than the list says":
                File.WriteAllText(InCache("MI000020"), "a newer model");
                break;
            case "half a list beside the old one":
                unfinished = InCache("CacheFileList.txt.1.new");
                File.WriteAllText(unfinished, "1\r\n7");
                break;
            default:
                File.Delete(InCache("MI000020"));
                break;
        }
        if (unfinished.Length > 0)
        {
            // Dates the leftover an hour back; the check for *.new below wants it gone after the
            // start.
            File.SetLastWriteTimeUtc(unfinished, DateTime.UtcNow.AddHours(-1));
        }
        KillAndStart();
        Assert.Equal("map", Load("MP000010", Hash(Bytes("map"))));
        string model = moment.StartsWith("a newer", StringComparison.Ordinal) ? "a newer model" : "model";
        // The disk decides, not the list: a newer file is found under its new hash, a file no list
        // knows is taken in, and an entry whose file is gone is dropped.
        Assert.Equal(moment.StartsWith("a list", StringComparison.Ordinal) ? "none" : model, Load("MI000020", Hash(Bytes(model))));
        Assert.Equal(moment.StartsWith("a file", StringComparison.Ordinal) ? "new" : "none", Load("MI000030"));
        Assert.Empty(Directory.GetFiles(InCache(""), "*.new"));
        // The pattern leaves out the list itself, which does not count towards the size.
        Assert.Equal(new DirectoryInfo(InCache("")).GetFiles("M*").Sum(static f => f.Length), CacheLib.totalSize);
    }

    /// <summary>
    /// In a good list the second line is the total size and the third the number of entries. The
    /// cases break one thing each: nothing at all, another first line, a total or a length that is
    /// no number, the same id twice, and an id that points out of the folder.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("2\r\n3\r\n1\r\nMP000010,3,,20260504030201\r\n")]
    [InlineData("1\r\nx\r\n1\r\n")]
    [InlineData("1\r\n3\r\n1\r\nMP000010,x,,20260504030201\r\n")]
    [InlineData("1\r\n3\r\n2\r\nMP000010,3,,\r\nMP000010,3,,\r\n")]
    [InlineData("1\r\n3\r\n1\r\n../../settings.json,3,,\r\n")]
    public void A_damaged_list_is_made_anew_from_the_files(string list)
    {
        Store("MP000010", "map");
        File.WriteAllText(InCache("CacheFileList.txt"), list);
        KillAndStart();
        Assert.Equal(("map", 3L), (Load("MP000010", Hash(Bytes("map"))), CacheLib.totalSize));
        // "map" is 3 bytes in 1 file, which gives the 3 and the 1 of the new list.
        Assert.StartsWith("1\r\n3\r\n1\r\nMP000010,3,", File.ReadAllText(InCache("CacheFileList.txt")), StringComparison.Ordinal);
    }

    [Fact]
    public void An_old_version_does_not_pass_for_the_new_one_after_the_next_start()
    {
        string newer = Hash(Bytes("a newer map"));
        Store("MP000010", "map");
        // Asking with a newer hash must not pin that hash to the old file. The next Store writes
        // the list again and would carry such a mistake over the restart.
        Assert.False(CacheLib.isExist("MP000010", newer));
        Store("MI000020", "model");
        KillAndStart();
        Assert.False(CacheLib.isExist("MP000010", newer));
    }

    [Fact]
    public void A_file_that_was_changed_on_the_disk_is_never_handed_out()
    {
        Store("MP000010", "map");
        CacheLib.cachingExpireCache(Bytes("banner"), Hash(Bytes("banner")), "banner.png", new DateTime(2027, 1, 1), true);
        // Both changed files keep their old length, 3 and 6 bytes, so only the hash can tell.
        File.WriteAllText(InCache("MP000010"), "mop");
        File.WriteAllText(InCache("expireCache/" + CacheLib.HashName("banner.png")), "banned");
        Assert.Equal(("Error", "Error"), (Load("MP000010", Hash(Bytes("map"))), Load("banner.png")));
    }

    /// <summary>Where a file should be written stands a folder: the write fails as on a full disk.</summary>
    [Fact]
    public void On_a_full_disk_the_old_file_stays_and_nothing_is_left_behind()
    {
        Store("MP000010", "map");
        string list = File.ReadAllText(InCache("CacheFileList.txt"));
        foreach (string file in (string[])["MP000010", "MI000020", "CacheFileList.txt"])
        {
            // A folder under the exact name of the temporary file makes the write fail before the
            // old file is touched. The name holds the process id, so it must follow the one
            // CacheLib uses.
            Directory.CreateDirectory(InCache($"{file}.{Environment.ProcessId}.new"));
        }
        Store("MP000010", "a newer map");
        Store("MI000020", "model");
        Assert.Equal(("map", "none", list), (Load("MP000010"), Load("MI000020"), File.ReadAllText(InCache("CacheFileList.txt"))));
        // The folders are still there, so the start has to cope with them as well.
        KillAndStart();
        Assert.Equal(("map", "none"), (Load("MP000010"), Load("MI000020")));
    }

    [Fact]
    public void A_full_disk_is_not_tried_again_in_every_frame()
    {
        string full = InCache($"CacheFileList.txt.{Environment.ProcessId}.new");
        Directory.CreateDirectory(full);
        Store("MP000010", "map");
        // From here on the list could be written. That it still lacks the entry after three more
        // rounds, a second apart, shows that a failure is followed by a longer pause.
        Directory.Delete(full);
        for (int i = 0; i < 3; i++)
        {
            Clock.Pass(1);
            CacheLib.cachingProceed(0);
        }
        Assert.DoesNotContain("MP000010", File.ReadAllText(InCache("CacheFileList.txt")), StringComparison.Ordinal);
        KillAndStart();
        // The file was written although the list was not, and the start finds it by itself.
        Assert.Equal("map", Load("MP000010", Hash(Bytes("map"))));
    }

    [Fact]
    public void No_id_writes_a_line_of_its_own_into_a_list()
    {
        Store("MP000010", "map");
        // U+2028 is a line separator to some ways of splitting text. Taken as one, it would put a
        // second entry for MP000010 into the list.
        Store("a\u2028MP000010", "evil");
        Assert.True(CacheLib.loadCacheFileList());
    }

    [Fact]
    public void What_ships_with_the_program_is_read_in_place_or_copied_and_a_newer_download_comes_first()
    {
        string before = App.ContentFolder, shipped = Path.Combine(App.DataFolder, "cache");
        Directory.CreateDirectory(shipped);
        File.WriteAllText(Path.Combine(shipped, "a"), "old");
        string hash = Hash(Bytes("old"));
        // Three ids share the one file "a", and line ends are mixed with an empty line in between;
        // the reader has to accept both.
        File.WriteAllText(Path.Combine(shipped, "CacheFileList.txt"), $"1\nZD000010,a,3,{hash}\r\n\nZD000020,a,3,{hash}\nMV000001,a,3,{hash}\n");
        // Stored before the start, so that the shipped entry of the same id has a download to give
        // way to.
        Store("ZD000020", "new");
        App.ContentFolder = App.DataFolder;
        try
        {
            KillAndStart();
            Assert.Equal(("old", "none", "new"), (Load("ZD000010", hash), Load("ZD000010", Hash(Bytes("new"))), Load("ZD000020")));
            // A shipped film counts as cached at once, but it still has to be copied to a file of
            // its own under pathMovie; the loop below drives that copy.
            Assert.True(new DownloadModelInfoManager2().isCachedMovieResources([new("MV000001", util.Util.makeHash(Bytes("old")), 3)], false));
            Until(() => CacheLib.isExist("MV000001", hash), static () =>
            {
                DownloadResourceInfoManager.getInstance().proceed(0);
                CacheLib.cachingProceed(0);
            });
            Assert.Equal("old", File.ReadAllText(CacheLib.pathMovie + "MV000001.mp4"));
        }
        finally
        {
            // The content folder is static and would otherwise leak into the tests that follow.
            App.ContentFolder = before;
            KillAndStart(); // forgets what was shipped
        }
    }

    /// <summary>
    /// Besides paths that lead out of the folder, the cases include names the cache uses itself, a
    /// comma and a line break that would split a list entry, a Windows device name and the empty
    /// id.
    /// </summary>
    [Theory]
    [InlineData("../settings.json")]
    [InlineData("..")]
    [InlineData("a/../../settings.json")]
    [InlineData("ad/../settings.json")]
    [InlineData("/etc/hosts")]
    [InlineData("C:\\boot.ini")]
    [InlineData("..\\settings.json")]
    [InlineData("CacheFileList.txt")]
    [InlineData("VERSION")]
    [InlineData("expireCache")]
    [InlineData("MV/../../settings")]
    [InlineData("a,b")]
    [InlineData("a\nb")]
    [InlineData("con.txt")]
    [InlineData("")]
    public void No_id_reaches_a_file_that_is_not_its_own(string id)
    {
        string settings = Path.Combine(App.DataFolder, "settings.json");
        File.WriteAllText(settings, "mine");
        Store("MP000010", "map");
        // Taken after a proper Store, so the list already exists and any later difference comes
        // from the bad id.
        string[] before = Snapshot();
        Store(id, "evil");
        CacheLib.saveParts(Bytes("evil"), id, 8, 4, 2, 0, new byte[16]);
        CacheLib.cachingProceed(0);
        Assert.Equal("none", Load(id));
        Assert.Null(CacheLib.loadParts(id, 8, 4, 2, 0, 4, new byte[16]));
        // Deleting is tried too: an id that must not write must not remove anything either.
        CacheLib.delete(id, "test");
        CacheLib.deletePartsAll(id);
        Assert.Equal(before, Snapshot());

        // Path and content of each file under the data folder, sorted because the order of
        // GetFiles is not fixed. A file added, removed or changed makes the arrays differ.
        static string[] Snapshot() =>
            [.. Directory.GetFiles(App.DataFolder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .Select(static f => f + File.ReadAllText(f))];
    }

    [Fact]
    public void The_least_used_files_make_room_but_never_those_of_every_start()
    {
        byte[] large = new byte[50_000_000];
        foreach (string id in (string[])["CM000001", "MP000010", "MP000020"])
        {
            CacheLib.caching(large, "", id, true);
            // The system would stamp its own time; the order of use must follow the bench's clock
            // instead.
            File.SetLastAccessTimeUtc(InCache(id), Clock.GetUtcNow().UtcDateTime);
            Clock.Pass(1);
        }
        // Loading makes MP000010 more recent than MP000020.
        CacheResourceInfo used = CacheLib.load("MP000010", "", null)!;
        Finish(used);
        // Three files make 150 million bytes and the fourth 200 million, so one has to go.
        // CM000001 is the oldest but exempt, MP000010 was just used, and that leaves MP000020.
        CacheLib.caching(large, "", "MP000030", true);
        Assert.Equal((true, true, false, true),
            (CacheLib.isExist("CM000001", ""), CacheLib.isExist("MP000010", ""), CacheLib.isExist("MP000020", ""), CacheLib.isExist("MP000030", "")));
    }

    [Fact]
    public void Waiting_files_count_at_once_and_are_written_one_in_a_second()
    {
        // Starts the one-second count before anything waits; otherwise the first file could be
        // written in the first round.
        CacheLib.cachingProceed(0);
        CacheLib.caching(Bytes("one"), Hash(Bytes("one")), "MP000010", false);
        CacheLib.caching(Bytes("two"), Hash(Bytes("two")), "MP000020", false);
        // No file exists yet, so both come from memory.
        Assert.Equal(("one", "two"), (Load("MP000010", Hash(Bytes("one"))), Load("MP000020")));
        List<int> files = [];
        for (int i = 0; i < 5; i++)
        {
            Clock.Pass(0.5);
            CacheLib.cachingProceed(0);
            files.Add(Directory.GetFiles(InCache(""), "MP*").Length);
        }
        // Rounds at 0.5, 1, 1.5, 2 and 2.5 seconds: a file is written at 1 and the next at 2.
        Assert.Equal([0, 1, 1, 2, 2], files);
    }

    [Fact]
    public void A_reset_of_the_servers_empties_the_cache_once()
    {
        Store("MP000010", "map");
        // An empty number asks for no reset, while 7 and -1 do.
        Assert.Equal((false, true, true),
            (CacheLib.checkAllCacheResetNumber(""), CacheLib.checkAllCacheResetNumber("7"), CacheLib.checkAllCacheResetNumber("-1")));
        CacheLib.allCacheReset("7");
        Assert.Equal(("none", false), (Load("MP000010"), CacheLib.checkAllCacheResetNumber("7")));
        Store("MP000010", "map");
        KillAndStart();
        Assert.Equal(("map", false), (Load("MP000010"), CacheLib.checkAllCacheResetNumber("7")));
        CacheLib.allCacheReset("-1");
        // A reset with -1 empties the cache but is not remembered: 7 still counts as done, and -1
        // would ask again.
        Assert.Equal(("none", false, true), (Load("MP000010"), CacheLib.checkAllCacheResetNumber("7"), CacheLib.checkAllCacheResetNumber("-1")));
    }

    [Fact]
    public void Parts_of_a_download_belong_to_one_version_of_one_resource()
    {
        byte[] hash = Convert.FromHexString("00112233445566778899AABBCCDDEEFF");
        Assert.Equal("CM0001_[00112233445566778899AABBCCDDEEFF_1000_300_4_2]", CacheLib.makePartsName("CM0001", 1000, 300, 4, 2, hash));
        // CM00012 begins with CM0001, so removing the parts of the shorter id must not match by
        // prefix alone.
        foreach (string id in (string[])["CM0001", "CM00012", "MV0001"])
        {
            CacheLib.saveParts(Bytes("abc"), id, 8, 3, 3, 0, hash);
        }
        // Parts are queued as well; the one saved last is waited for before the kill.
        Until(() => CacheLib.loadParts("MV0001", 8, 3, 3, 0, 3, hash) is not null, static () => CacheLib.cachingProceed(0));
        KillAndStart();
        Assert.NotNull(CacheLib.loadParts("CM0001", 8, 3, 3, 0, 3, hash));
        // Another hash means another version: nothing is found, and the parts of the right one
        // stay, as the next call needs them.
        Assert.Null(CacheLib.loadParts("CM0001", 8, 3, 3, 0, 3, new byte[16]));
        Assert.Null(CacheLib.loadParts("CM0001", 8, 3, 3, 0, 4, hash)); // it has another length: all parts go
        Assert.Null(CacheLib.loadParts("CM0001", 8, 3, 3, 0, 3, hash));
        Assert.NotNull(CacheLib.loadParts("CM00012", 8, 3, 3, 0, 3, hash));
    }
}
