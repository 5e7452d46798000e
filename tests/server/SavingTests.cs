using Microsoft.Data.Sqlite;
using Server;
using Xunit;

namespace ServerTests;

/// <summary>What a world keeps between two starts.</summary>
public sealed class SavingTests : IDisposable
{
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
    [InlineData("file", false)]
    [InlineData("PRAGMA user_version = 99", false)]
    [InlineData("UPDATE parts SET value = '[1, {}]' WHERE name = 'QuestLog'", true)]
    [InlineData("UPDATE parts SET value = '{' WHERE name = 'QuestLog'", true)]
    [InlineData("UPDATE parts SET value = replace(value, '\"kind\":101', '\"kind\":99999') WHERE name = 'belongings'", true)]
    public async Task OldStatesHarmNothing(string damage, bool goesOn)
    {
        await Play(static one => one.State<QuestLog>().Rewarded.Add(1));
        if (damage == "file")
        {
            System.IO.File.WriteAllText(File, "not a world");
        }
        else
        {
            Change([damage]);
        }
        await using KeptWorld again = await Start();
        Assert.Equal(goesOn, again.Own!.Rosters.Any());
        Assert.Equal(2, Directory.GetFiles(_folder, "*.db").Length);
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
            $"INSERT OR REPLACE INTO parts VALUES ({string.Join(", ", line.Split('\t').Select(static part => $"'{part.Replace("'", "''", StringComparison.Ordinal)}'"))})"));
        await using KeptWorld again = await Start();
        Assert.Empty(_notes);
        Assert.Equal("Tobin", again.Own!.Rosters.Single().All.Single().Name.En);
    }

    /// <summary>Also when the first one has had nothing to write yet.</summary>
    [Fact]
    public async Task ASecondCopyJoins()
    {
        await (await Start()).DisposeAsync();
        await using KeptWorld first = await Start(), second = await Start();
        Assert.Equal((first.Address, null), (second.Address, second.Own));
    }

    private void Change(IEnumerable<string> commands)
    {
        using var file = new SqliteConnection($"Data Source={File};Pooling=false");
        file.Open();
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
