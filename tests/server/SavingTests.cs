using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Microsoft.Data.Sqlite;
using Server;
using Xunit;

namespace ServerTests;

/// <summary>What a world keeps between two starts.</summary>
public sealed class SavingTests : IDisposable
{
    /// <summary>As other versions of the game leave it.</summary>
    private const string WithoutChecksum = "DELETE FROM parts WHERE name = 'checksum'";

    private readonly string _folder = Directory.CreateTempSubdirectory("world").FullName;
    private readonly List<string> _notes = [];

    private string File => Path.Combine(_folder, "world.db");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Each state of each feature, also of those that are still to come, on everything that can have one.</summary>
    [Fact]
    public async Task EveryStateComesBack()
    {
        static string[] Describe(Character one) =>
        [
            .. from owner in (Stateful[])[one, one.Roster, one.Bag.All[0]]
               from state in StateSamples.All
               select $"{state}\n{StateSamples.Describe(StateSamples.Of(owner, state))}",
        ];
        string[] before = [];
        await Play(one =>
        {
            var samples = new StateSamples(one);
            foreach (Stateful owner in (Stateful[])[one, one.Roster, one.Bag.All[0]])
            {
                StateSamples.All.ToList().ForEach(state => samples.Fill(StateSamples.Of(owner, state)));
            }
            before = Describe(one);
        });
        await using KeptWorld again = await Start();
        Assert.Equal(before, Describe(again.Own!.Rosters.Single().All[0]));
        Assert.Empty(_notes);
    }

    /// <summary>The character, its things and its guild. Who comes later gets an id that nobody had.</summary>
    [Fact]
    public async Task ThePlayerGoesOn()
    {
        int id = 0;
        await Play(one =>
        {
            id = one.Id;
            one.SetLevel(7);
            one.Zone = one.Zone.World.Zones[1];
            one.At(new(new(1234, 5, 678), 90));
            Assert.True(one.Belongings.Grant(new Goods(Korb: 77) { Items = [(Catalogue.All[^1], 1)] }));
            one.Zone.World.Feature<Guilds>().Found(one, "Owls", "Hoot");
        });
        await Play(static _ => { }, "Ada", "ada");
        await using KeptWorld again = await Start();
        Character one = again.Own!.Rosters.First(static roster => roster.AccountId == "tobin").Find(id), other = again.Own.Rosters.First(static roster => roster.AccountId == "ada").All[0];
        Assert.Equal(("Tobin", 7, "1234", again.Own.Zones[1]), (one.Name.En, one.Level, $"{one.Position.X}", one.Zone));
        Assert.Equal((577, Catalogue.All[^1], one), (one.Belongings.Korb, one.Bag.All[^1].Kind, one.Bag.Wearer));
        Assert.NotEmpty(one.Bag.OnBody);
        Assert.Equal("Owls", Guilds.Of(one)?.Name.En);
        Assert.True(other.Id > one.Id);
    }

    /// <summary>What cannot be used is set aside, and the rest goes on.</summary>
    [Theory]
    [InlineData("UPDATE parts SET value = '[1, {}]' WHERE name = 'QuestLog'")]
    [InlineData("UPDATE parts SET value = replace(value, '\"kind\":101', '\"kind\":99999') WHERE name = 'belongings'")]
    public async Task OldStatesHarmNothing(string damage)
    {
        await Play(static one => one.State<QuestLog>().Rewarded.Add(1));
        Change([damage, WithoutChecksum]); // no damage, but a game that has changed
        await using KeptWorld again = await Start();
        Assert.Single(again.Own!.Rosters);
        string copy = Assert.Single(Aside);
        Assert.Contains(copy, await Told(again));
    }

    /// <summary>
    /// The spare copy takes over, and the player reads so. Without one the damaged file is there still, and what is not damage is never replaced.
    /// </summary>
    [Theory]
    [InlineData("cut off in its last page", true)]
    [InlineData("half a file", true)]
    [InlineData("a page of zeros", true)]
    [InlineData("empty", true)]
    [InlineData("another kind of file", true)]
    [InlineData("another database", true)]
    [InlineData("missing", true)]
    [InlineData("one letter is wrong", true)]
    [InlineData("half a file, and no spare copy", false)]
    [InlineData("a newer version", null)]
    [InlineData("in use by another program", null)]
    public async Task ADamagedWorldIsNotLost(string damage, bool? isBack)
    {
        await Play(static _ => { });
        byte[] bytes = System.IO.File.ReadAllBytes(File);
        SqliteConnection? other = null;
        switch (damage)
        {
            case "cut off in its last page":
                Replace(bytes[..^3000]);
                break;
            case "half a file" or "half a file, and no spare copy":
                Replace(bytes[..(bytes.Length / 2)]);
                break;
            case "a page of zeros":
                bytes.AsSpan(4096, 4096).Clear();
                Replace(bytes);
                break;
            case "empty":
                Replace([]);
                break;
            case "another kind of file":
                Replace([.. "This is a shopping list, not a world."u8]);
                break;
            case "another database":
                Replace([]);
                Change(["CREATE TABLE songs (name TEXT)"]);
                break;
            case "missing":
                System.IO.File.Delete(File);
                break;
            case "one letter is wrong":
                Change(["UPDATE parts SET value = replace(value, 'korb', 'korp') WHERE name = 'belongings'"]);
                break;
            case "a newer version":
                Change(["PRAGMA user_version = 99"]);
                break;
            case "in use by another program":
                other = new($"Data Source={File};Pooling=false");
                other.Open();
                Change(["BEGIN", "SELECT * FROM parts"], other);
                break;
        }
        if (damage.Contains("no spare"))
        {
            System.IO.File.Delete(Path.Combine(_folder, "world-spare.db"));
        }
        bytes = damage == "missing" ? [] : System.IO.File.ReadAllBytes(File);
        await using KeptWorld again = await Start();
        Assert.Equal(isBack ?? false, HasCharacter(again));
        string told = await Told(again);
        if (isBack is null)
        {
            Assert.Contains(File, told);
            Assert.Equal(bytes, System.IO.File.ReadAllBytes(File));
            other?.Dispose();
            told = await Told(again); // the player tries again
            Assert.Equal(other is not null, told.Length == 0 && HasCharacter(again));
        }
        else if (bytes.Length > 0)
        {
            string aside = Assert.Single(Aside);
            Assert.Equal(bytes, System.IO.File.ReadAllBytes(aside));
            Assert.Contains(aside, told);
            Assert.Empty(await Told(again)); // once is enough
        }
        else
        {
            Assert.Contains("spare copy", told); // the game may have been ended right before that one took over
        }
    }

    /// <summary>It can be read, but nobody knows what it was.</summary>
    [Fact]
    public async Task AChangedWorldWithoutASpareCopyGoesOnAndIsKept()
    {
        await Play(static _ => { });
        Change(["UPDATE parts SET value = replace(value, 'Tobin', 'Tobim')"]);
        System.IO.File.Delete(Path.Combine(_folder, "world-spare.db"));
        await using KeptWorld again = await Start();
        Assert.True(HasCharacter(again));
        Assert.Contains(Assert.Single(Aside), await Told(again));
    }

    /// <summary>Else the client would throw it away, and the player would stand before somebody else's characters.</summary>
    [Fact]
    public async Task ALoginOutlivesAClosedWorld()
    {
        string session;
        await using (KeptWorld first = await Start())
        {
            session = first.Own!.Accounts.SignIn(first.Own.Accounts.MakeToken("tobin"))!.Value.Session;
        }
        using var other = new SqliteConnection($"Data Source={File};Pooling=false");
        other.Open();
        Change(["BEGIN", "SELECT * FROM parts"], other);
        await using KeptWorld again = await Start();
        Assert.Contains(Path.GetFileName(File), await Ask("initial_information?app_id=1&app_version=1&locale=en")); // the first screen tells why
        Assert.Contains("\"errCode\":2", await Ask($"connect_account_auth?connect_app_id=1&connect_session_id={session}"));
        other.Dispose();
        Assert.Contains("tobin", await Ask($"connect_account_auth?connect_app_id=1&connect_session_id={session}"));

        async Task<string> Ask(string request)
        {
            using var client = new HttpClient();
            return await client.GetStringAsync($"http://{again.Address}/{request}", TestContext.Current.CancellationToken);
        }
    }

    /// <summary>The name holds 32 bits of the key's hash, and everybody around reads it: another key with the same ones is found within minutes.</summary>
    /// <param name="isOld">The world is from a version that kept the keys of guests in their sessions alone.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task OnlyAGuestsOwnKeyLeadsToTheAccount(bool isOld)
    {
        const string AlikeKey = "0000000000000000000075307533101a";
        Account owner;
        await using (KeptWorld first = await Start())
        {
            owner = first.Own!.Accounts.SignInGuest(uuid: new('a', 32), guestId: "").Account;
        }
        if (isOld)
        {
            Change(["UPDATE parts SET value = json_remove(CAST(value AS TEXT), '$.guests') WHERE name = 'accounts'", WithoutChecksum]);
        }
        await using KeptWorld again = await Start();
        Accounts accounts = again.Own!.Accounts;
        string stranger = accounts.SignInGuest(uuid: new('b', 32), AlikeKey).Account.ConnectId;
        Assert.StartsWith(owner.ConnectId, stranger); // else the keys are not alike
        Assert.NotEqual(owner.ConnectId, stranger);
        Assert.Equal(owner, accounts.SignInGuest(uuid: new('b', 32), owner.GuestId).Account);
        Assert.Equal(stranger, accounts.SignInGuest(uuid: new('b', 32), AlikeKey).Account.ConnectId);
    }

    [Fact]
    public async Task AWorldThatLinksToItselfIsTold()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Links need a right there.");
        System.IO.File.CreateSymbolicLink(File, File);
        await using KeptWorld kept = await Start();
        Assert.Contains(File, await Told(kept));
    }

    /// <summary>
    /// A world that an earlier version has left. When it fails after a class or a field was renamed, players would lose what stands there:
    /// give it its old name with <see cref="KeptAttribute"/>. What is gone on purpose goes from the file too.
    /// </summary>
    [Fact]
    public async Task AnEarlierWorldIsTakenOver()
    {
        await (await Start()).DisposeAsync();
        using var old = new StreamReader(typeof(SavingTests).Assembly.GetManifestResourceStream("old-world.tsv")!);
        Change(old.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static line =>
            $"INSERT OR REPLACE INTO parts VALUES ({string.Join(", ", line.Split('\t').Select(static part => $"'{part.Replace("'", "''", StringComparison.Ordinal)}'"))})")
            .Append(WithoutChecksum));
        await using KeptWorld again = await Start();
        Assert.Empty(_notes);
        Character tobin = again.Own!.Rosters.Single().All.Single();
        Assert.Equal("Tobin", tobin.Name.En);
        double played = tobin.Played;
        tobin.Step(LocalWorld.StepSeconds);
        Assert.Equal(played + LocalWorld.StepSeconds, tobin.Played, tolerance: 0.01); // also after so many hours
    }

    /// <summary>The whole world is written every few seconds, and clients can show receipts without end. Earlier versions kept them all.</summary>
    [Fact]
    public async Task OnlyTheLatestReceiptsAreKept()
    {
        await Play(static one => one.Roster.State<SoldPacks>().Take("0", Pack.All[0], new()));
        string all = string.Join(',', Enumerable.Range(0, 5000).Select(static i => $"\"{i}\""));
        Change([$"UPDATE parts SET value = '{{\"taken\":[{all}]}}' WHERE name = 'SoldPacks'", WithoutChecksum]);
        var points = new AccountPoints();
        await Play(one =>
        {
            SoldPacks sold = one.Roster.State<SoldPacks>();
            foreach (string receipt in (string[])["4999", "new", "4950", "new"])
            {
                sold.Take(receipt, Pack.All[0], points);
            }
        }, "Mira");
        Assert.Equal(Pack.All[0].Points + Pack.All[0].Free, points.Kx);
        using var file = new SqliteConnection($"Data Source={File};Pooling=false");
        file.Open();
        using SqliteCommand size = file.CreateCommand();
        size.CommandText = "SELECT length(value) FROM parts WHERE name = 'SoldPacks'";
        Assert.InRange((long)size.ExecuteScalar()!, 1, 1000);
    }

    /// <summary>Two copies play in the first one's world. When it ends, one of them goes on with it where it was, at the same address.</summary>
    [Fact]
    public async Task WhoIsLeftTakesTheWorldOver()
    {
        await Play(static _ => { });
        KeptWorld first = await Start();
        KeptWorld[] others = [await Start(), await Start()];
        Assert.All(others, other => Assert.Equal((first.Address, null), (other.Address, other.Own)));
        first.Own!.Rosters.First().All[0].SetLevel(9);
        await first.DisposeAsync();
        for (int tries = 0; tries < 100 && Array.TrueForAll(others, static one => one.Own is null); tries++)
        {
            await Task.Delay(100, TestContext.Current.CancellationToken);
        }
        await Task.Delay(300, TestContext.Current.CancellationToken); // the other one must not take it too
        KeptWorld heir = Assert.Single(others, static one => one.Own is not null);
        Assert.Equal((first.Address, 9), (heir.Own!.Address, heir.Own.Rosters.Single().All[0].Level));
        foreach (KeptWorld other in others)
        {
            await other.DisposeAsync();
        }
    }

    /// <summary>Somebody else's program waits for the moment in which the port is free.</summary>
    [Fact]
    public async Task AWorldWhosePortIsTakenMoves()
    {
        KeptWorld first = await Start();
        await using KeptWorld second = await Start();
        var moved = new TaskCompletionSource<string>();
        second.Moved += moved.SetResult;
        using var thief = new TcpListener(IPEndPoint.Parse(first.Address));
        Task theft = Task.Run(() =>
        {
            while (true)
            {
                try
                {
                    thief.Start();
                    return;
                }
                catch (SocketException)
                {
                    // The world still has it
                }
            }
        }, TestContext.Current.CancellationToken);
        await first.DisposeAsync();
        await theft;
        string address = await moved.Task.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken);
        Assert.NotEqual(first.Address, address);
        Assert.Equal((address, address), (second.Address, second.Own!.Address));
    }

    /// <summary>On a full disk, for example.</summary>
    [Fact]
    public async Task ADamagedFileStaysWhereNoNewOneCanBeMade()
    {
        await Play(static _ => { });
        Replace(System.IO.File.ReadAllBytes(File)[..9000]);
        System.IO.File.Delete(Path.Combine(_folder, "world-spare.db"));
        DirectoryInfo obstacle = Directory.CreateDirectory(File + ".new");
        await using KeptWorld again = await Start();
        Assert.Contains(File, await Told(again));
        Assert.Empty(Aside);
        obstacle.Delete();
        string told = await Told(again);
        string aside = Assert.Single(Aside);
        Assert.Equal(9000, new FileInfo(aside).Length);
        Assert.Contains(aside, told);
    }

    /// <summary>Their files name the same address.</summary>
    [Fact]
    public async Task AWorldAndItsCopyRunAtOnce()
    {
        await Play(static _ => { });
        string copy = Directory.CreateDirectory(Path.Combine(_folder, "copy")).FullName;
        Array.ForEach(Directory.GetFiles(_folder), file => System.IO.File.Copy(file, Path.Combine(copy, Path.GetFileName(file))));
        KeptWorld[] both = await Task.WhenAll(Task.Run(() => Start()), Task.Run(() => KeptWorld.Start(copy, _notes.Add, standsStill: true)));
        Assert.All(both, static one => Assert.True(HasCharacter(one)));
        foreach (KeptWorld one in both)
        {
            await one.DisposeAsync();
        }
    }

    private string[] Aside => Directory.GetFiles(_folder, "world-2*.db");

    private static bool HasCharacter(KeptWorld kept) => kept.Own!.Rosters.Any(static roster => roster.All.Count > 0);

    private void Replace(byte[] bytes) => System.IO.File.WriteAllBytes(File, bytes);

    private void Change(IEnumerable<string> commands)
    {
        using var file = new SqliteConnection($"Data Source={File};Pooling=false");
        file.Open();
        Change(commands, file);
    }

    /// <summary>What the player reads before the characters: why nobody may enter, or the news.</summary>
    private static async Task<string> Told(KeptWorld kept)
    {
        using var portal = new HttpClient();
        string session = kept.Own!.Accounts.SignIn(kept.Own.Accounts.MakeToken("tobin"))!.Value.Session;
        using JsonDocument answer = JsonDocument.Parse(await portal.GetStringAsync($"http://{kept.Address}/starting?bid=1&lid=MemberCheck&newsget=1&lang=en&connSessId={session}"));
        string reason = answer.RootElement.GetProperty("membercheck").GetProperty("reason").GetString()!;
        return reason.Length == 0 && answer.RootElement.TryGetProperty("newsdata", out JsonElement news) ? news.GetProperty("news_string").GetString()! : reason;
    }

    private static void Change(IEnumerable<string> commands, SqliteConnection file)
    {
        foreach (string text in commands)
        {
            using SqliteCommand command = file.CreateCommand();
            command.CommandText = text;
            command.ExecuteNonQuery();
        }
    }

    private Task<KeptWorld> Start(bool isNew = false) => KeptWorld.Start(_folder, _notes.Add, isNew, standsStill: true);

    /// <summary>Makes a character, and ends the world after that.</summary>
    private async Task Play(Action<Character> act, string name = "Tobin", string account = "tobin")
    {
        await using KeptWorld kept = await Start();
        LocalWorld world = kept.Own!;
        await using GameClient client = await world.LogIn(account);
        int id = await client.Create(name);
        await client.EnterZone(id);
        await client.Until(() =>
        {
            lock (world.Gate)
            {
                return world.Characters.Any();
            }
        });
        lock (world.Gate)
        {
            act(world.Characters.First());
        }
    }
}
