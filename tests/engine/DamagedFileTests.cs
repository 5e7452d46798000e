using System.Buffers.Binary;
using System.Diagnostics;
using System.IO.Compression;
using System.Text;
using Engine;
using EngineTests.Assets;
using Xunit;

namespace EngineTests;

/// <summary>
/// Files that were damaged, or made to do harm. The seeds are fixed: what fails, fails again. DAMAGE=100 tries a hundred times as many.
/// </summary>
public sealed class DamagedFileTests : IDisposable
{
    private const long MostRoom = 64 << 20;

    private static readonly int s_rounds = 100 * int.Parse(Environment.GetEnvironmentVariable("DAMAGE") ?? "1");

    private readonly string _folder = Directory.CreateTempSubdirectory("damaged").FullName, _before = App.DataFolder;

    public void Dispose()
    {
        Scene.Clear();
        App.DataFolder = _before;
        StoredSettings.Has("");
        Directory.Delete(_folder, recursive: true);
    }

    [Theory]
    [InlineData("cut.jpg")] // a block that ends beyond the file
    [InlineData("scans.jpg")] // goes over its four million pixels a hundred thousand times
    [InlineData("dense.png")] // one pixel, and 100 MB of rows
    [InlineData("circle.ogg")] // its decoder looks for the second page for ever
    [InlineData("slow.ogg")] // whole, but each of its packets asks for 65,535 numbers
    [InlineData("names.glb")] // a long name above thousands of nodes, whose paths all begin with it
    [InlineData("shared.glb")] // 400 parts with the same 20,000 corners
    public void A_trap_ends_and_takes_little_room(string name)
    {
        byte[] package = new PackageBytes().Add(name, Trap(name)).ToBytes();
        long before = GC.GetTotalAllocatedBytes();
        Assert.Empty(ReadAll(package));
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, MostRoom);
    }

    /// <summary>Each is small enough, as a file and alone.</summary>
    [Fact]
    public void All_of_a_package_together_cannot_fill_the_memory()
    {
        const long Most = 1L << 30;
        byte[] huge = GreyPng(8192, 8192, 1);
        var package = new PackageBytes();
        for (int i = 0; i < 12; i++)
        {
            package.Add($"{i}.png", huge);
        }
        long before = GC.GetTotalAllocatedBytes();
        ReadAll(package.ToBytes());
        Assert.InRange(GC.GetTotalAllocatedBytes() - before, 0, Most + MostRoom);
    }

    [Fact]
    public void Damaged_files_end()
    {
        (string Name, byte[] Bytes)[] samples =
        [
            ("own.png", PngFile.ToBytes(7, 5, new byte[7 * 5 * 4])), ("grey.png", GreyPng(7, 5, (7 + 1) * 5)), ("grey.jpg", Jpeg()),
            ("hum.ogg", Hum()), ("arm.glb", SampleModel.Arm()),
        ];
        var random = new Random(11);
        for (int round = 0; round < s_rounds; round++)
        {
            var package = new PackageBytes();
            foreach ((string name, byte[] good) in samples)
            {
                package.Add(name, Damage(good, random));
            }
            ReadAll(package.ToBytes());
        }
    }

    [Fact]
    public void Damaged_films_end()
    {
        byte[] deep = new byte[20_000 * 12]; // as many lists, each inside the one before
        for (int at = 0; at < deep.Length; at += 12)
        {
            "LIST    movi"u8.CopyTo(deep.AsSpan(at));
            BinaryPrimitives.WriteInt32LittleEndian(deep.AsSpan(at + 4), deep.Length - at - 8);
        }
        byte[] film = SampleFilm.Make();
        var random = new Random(5);
        Play(SampleFilm.Chunk("RIFF", [.. "AVI "u8, .. deep]));
        for (int i = 0; i < s_rounds; i++)
        {
            Play([.. film[..12], .. Damage(film[12..], random)]);
        }
    }

    [Fact]
    public void Damaged_settings_never_throw()
    {
        App.DataFolder = _folder;
        StoredSettings.SetText("name", "Mira");
        StoredSettings.SetInt("number", 7);
        StoredSettings.Flush();
        byte[] good = File.ReadAllBytes(Path.Combine(_folder, "settings.json"));
        var random = new Random(9);
        for (int i = 0; i < s_rounds; i++)
        {
            string folder = Path.Combine(_folder, $"{i}");
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(Path.Combine(folder, "settings.json"), Damage(good, random));
            App.DataFolder = folder;
            Assert.NotNull(StoredSettings.GetText("name"));
        }
    }

    /// <summary>Cuts it off or changes some of its first bytes, where all that counts stands.</summary>
    private static byte[] Damage(byte[] good, Random random)
    {
        byte[] bytes = random.Next(4) == 0 ? good[..random.Next(1, good.Length)] : [.. good];
        for (int spots = random.Next(1, 5); spots > 0; spots--)
        {
            bytes[random.Next(Math.Min(bytes.Length, 1000))] = (byte)random.Next(256);
        }
        return bytes;
    }

    private static List<object> ReadAll(byte[] package)
    {
        var things = new List<object>();
        Task reading = Task.Run(() => AssetPackage.OpenNow(package)!.LoadAll(things));
        Assert.True(reading.Wait(TimeSpan.FromSeconds(20)), "It finds no end.");
        return things;
    }

    private void Play(byte[] film)
    {
        string path = Path.Combine(_folder, "film.avi");
        File.WriteAllBytes(path, film);
        bool ended = false;
        var player = new VideoPlayer { Url = path };
        player.Ended += _ => ended = true;
        new Node("film").Add(player);
        player.Play();
        for (var clock = Stopwatch.StartNew(); !ended && player.Frame <= 3; Thread.Sleep(1))
        {
            Assert.True(clock.Elapsed.TotalSeconds < 20, "It finds no end.");
            FrameLoop.Run(0.05);
        }
        Scene.Clear();
    }

    private static byte[] Trap(string name) => name switch
    {
        "cut.jpg" => [0xFF, 0xD8, 0xFF, 0xE0, 0xFF, 0xFF],
        "scans.jpg" => Jpeg(2048, scans: 100_000),
        "dense.png" => GreyPng(1, 1, 100 << 20),
        "circle.ogg" => Circle(),
        "slow.ogg" => SlowSound.Make(),
        "names.glb" => SampleModel.WithLongName(),
        _ => SampleModel.WithSharedCorners(),
    };

    /// <summary>Half a second, so that it is decoded at once.</summary>
    private static byte[] Hum()
    {
        byte[] sound = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "sounds/hum.ogg"));
        BinaryPrimitives.WriteInt64LittleEndian(sound.AsSpan(sound.AsSpan().LastIndexOf("OggS"u8) + 6), 4000);
        return sound;
    }

    /// <summary>With a wrong length in the table of its second page.</summary>
    private static byte[] Circle()
    {
        byte[] sound = Hum();
        sound[84] = 42;
        return sound;
    }

    /// <summary>Eight bits a pixel, which the library reads.</summary>
    private static byte[] GreyPng(int width, int height, int unpacked)
    {
        using var rows = new MemoryStream();
        using (var zlib = new ZLibStream(rows, CompressionLevel.Fastest, leaveOpen: true))
        {
            zlib.Write(new byte[unpacked]);
        }
        return [0x89, .. "PNG\r\n"u8, 0x1A, 0x0A, .. Chunk("IHDR", [.. Number(width), .. Number(height), 8, 0, 0, 0, 0]), .. Chunk("IDAT", rows.ToArray()), .. Chunk("IEND", [])];

        static byte[] Chunk(string name, byte[] bytes) => [.. Number(bytes.Length), .. Encoding.ASCII.GetBytes(name), .. bytes, 0, 0, 0, 0];

        static byte[] Number(int value) => [(byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value];
    }

    /// <summary>Grey pixels.</summary>
    private static byte[] Jpeg(int side = 16, int scans = 1)
    {
        byte[] even = new byte[64], oneCode = new byte[17];
        even.AsSpan().Fill(1);
        oneCode[0] = 1;
        return
        [
            0xFF, 0xD8, 0xFF, 0xDB, 0, 67, 0, .. even, 0xFF, 0xC0, 0, 11, 8, (byte)(side >> 8), (byte)side, (byte)(side >> 8), (byte)side, 1, 1, 0x11, 0,
            0xFF, 0xC4, 0, 20, 0, .. oneCode, 0xFF, 0xC4, 0, 20, 0x10, .. oneCode,
            .. Enumerable.Repeat<byte[]>([0xFF, 0xDA, 0, 8, 1, 1, 0, 0, 63, 0, 0], scans).SelectMany(static scan => scan), 0xFF, 0xD9,
        ];
    }
}
