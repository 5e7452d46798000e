/*
 * Tests that stored settings outlive restarts, damaged files, folders that cannot be written and a
 * second copy of the game. The constructor makes a temporary folder the data folder, and Dispose
 * puts the former one back and deletes the temporary one. ReadAgain plays a restart: it makes the
 * static StoredSettings read its files anew, so a test calls Flush first for whatever must be on
 * the disk by then.
 */
using Engine;
using Xunit;

namespace EngineTests;

public sealed class StoredSettingsTests : IDisposable
{
    /// <summary>
    /// Initialisers run before the body of the constructor, so this still gets the folder that was
    /// set before the test.
    /// </summary>
    private readonly string _before = App.DataFolder;
    private readonly string _folder = Directory.CreateTempSubdirectory("settings").FullName;

    public StoredSettingsTests() => App.DataFolder = _folder;

    public void Dispose()
    {
        App.DataFolder = _before;
        // Asked only so that StoredSettings turns to the former folder before the temporary one is
        // deleted.
        StoredSettings.Has("");
        // Ten tries at most; at the last one left is 1, the filter no longer catches, and the
        // failure shows.
        for (int left = 10; left > 0; left--)
        {
            try
            {
                Directory.Delete(_folder, recursive: true);
                return;
            }
            catch (IOException) when (left > 1)
            {
                Thread.Sleep(20); // a worker is trying again to write what a full disk refused
            }
        }
    }

    [Fact]
    public void Values_outlive_the_program_and_a_half_written_file_beside_them()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "settings.lock")); // cannot be taken, as one that belongs to another user
        StoredSettings.SetInt("a_0", int.MinValue);
        StoredSettings.SetText("name", "ミラ \"\\\n");
        StoredSettings.SetText("gone", "x");
        StoredSettings.Save();
        // Gives the saving a chance to begin, so that the deletion after it has to win over a
        // value that may already be in the file.
        FrameLoop.Run(0.01);
        StoredSettings.Delete("gone");
        StoredSettings.Flush();
        // Named like the new files that are written beside the settings, here with 77 as the
        // process: a leftover that must not be read.
        File.WriteAllText(Path.Combine(_folder, "settings.json.77.new"), "{\"a_0\":");
        ReadAgain();
        Assert.Equal((int.MinValue, "ミラ \"\\\n", false), (StoredSettings.GetInt("a_0"), StoredSettings.GetText("name"), StoredSettings.Has("gone")));
        // A value of the other kind counts as missing, so the given default comes back.
        Assert.Equal((7, "y"), (StoredSettings.GetInt("name", 7), StoredSettings.GetText("a_0", "y")));
    }

    /// <summary>
    /// The number tells how many of a, b and c can still be read. The second text breaks off inside
    /// b, which leaves a; in the third, c is a list and does not count as a setting.
    /// </summary>
    [Theory]
    [InlineData("", 0)]
    [InlineData("{\"a\": 1, \"b\": \"te", 1)]
    [InlineData("{\"a\": 1, \"b\": 2, \"c\": [1]}", 2)]
    [InlineData("\0\0\0\0", 0)]
    public void A_damaged_file_is_kept_aside_and_what_can_be_read_of_it_counts(string content, int values)
    {
        File.WriteAllText(Path.Combine(_folder, "settings.json"), content);
        ReadAgain();
        Assert.Equal(values, new[] { "a", "b", "c" }.Count(StoredSettings.Has));
        ReadAgain(); // a start that changes nothing must not lose them
        Assert.Equal(values, new[] { "a", "b", "c" }.Count(StoredSettings.Has));
        // Single also shows that the second reading did not put another copy aside.
        Assert.Equal(content, File.ReadAllText(Assert.Single(Directory.GetFiles(_folder, "settings-damaged-*"))));
        StoredSettings.SetInt("new", 1);
        StoredSettings.Flush();
        ReadAgain();
        Assert.Equal(1, StoredSettings.GetInt("new"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_wrong_byte_and_no_cut_loses_the_guest(bool diskIsFull)
    {
        string path = Path.Combine(_folder, "settings.json");
        StoredSettings.SetInt("a", 1);
        StoredSettings.SetText("guest", "key");
        StoredSettings.Flush();
        byte[] good = File.ReadAllBytes(path);
        if (diskIsFull)
        {
            Directory.CreateDirectory($"{path}.{Environment.ProcessId}.new"); // where the new file would be written
        }
        // With the file gone altogether, the values have to come from another place than
        // settings.json.
        File.Delete(path);
        ReadAgain();
        Assert.Equal((1, "key"), (StoredSettings.GetInt("a"), StoredSettings.GetText("guest")));
        IEnumerable<int> places = Enumerable.Range(0, good.Length);
        // A byte order mark in front, a cut at each length from 0 on, and one flipped bit in each
        // byte. A flip can leave valid JSON, as the digit 1 becomes 0, so parsing alone does not
        // reveal the damage.
        byte[][] damaged =
        [
            [0xEF, 0xBB, 0xBF, .. good],
            .. places.Select(at => good[..at]),
            .. places.Select(at => (byte[])[.. good[..at], (byte)(good[at] ^ 1), .. good[(at + 1)..]]),
        ];
        foreach (byte[] bytes in damaged)
        {
            File.WriteAllBytes(path, bytes);
            ReadAgain();
            Assert.Equal((1, "key"), (StoredSettings.GetInt("a"), StoredSettings.GetText("guest")));
        }
    }

    [Fact]
    public void Two_copies_of_the_game_keep_what_the_other_one_stored()
    {
        StoredSettings.SetInt("music", 70);
        StoredSettings.SetInt("view", 1);
        StoredSettings.SetInt("old", 1);
        StoredSettings.Flush();
        File.WriteAllText(Path.Combine(_folder, "settings.json"), """{"music": 20, "view": 1, "old": 1, "guest": "key"}"""); // the other one
        // The file has to be looked at again here: this copy knows no guest yet, and making one
        // would replace the other copy's key.
        Assert.Equal("key", StoredSettings.GetOrMake("guest", static () => "second guest"));
        File.WriteAllText(Path.Combine(_folder, "settings.json"), """{"music": 30, "view": 1, "old": 1, "guest": "key"}""");
        StoredSettings.SetInt("view", 2);
        StoredSettings.Delete("old");
        // Only what this copy changed since, view and old, goes over the file; music was not
        // touched again here, so the other copy's 30 stays and not the 70 from before.
        StoredSettings.Flush();
        ReadAgain();
        Assert.Equal((30, 2, false, "key"),
            (StoredSettings.GetInt("music"), StoredSettings.GetInt("view"), StoredSettings.Has("old"), StoredSettings.GetText("guest")));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_never_throws_and_gets_the_values_once_it_can()
    {
        // The path leads through a name that is then taken by a file, so the folder cannot be made
        // until that file is deleted.
        App.DataFolder = Path.Combine(_folder, "file", "below");
        File.WriteAllText(Path.Combine(_folder, "file"), "");
        StoredSettings.SetInt("a", 1);
        StoredSettings.Flush();
        Assert.Equal(1, StoredSettings.GetInt("a"));
        File.Delete(Path.Combine(_folder, "file"));
        // No value is set in between, so the one that could not be written must still be waiting.
        StoredSettings.Flush();
        Assert.Contains("\"a\": 1", File.ReadAllText(Path.Combine(App.DataFolder, "settings.json")));
        App.DataFolder = _folder;
    }

    private void ReadAgain() => App.DataFolder = new string(_folder); // another text, so that it counts as a new folder
}
