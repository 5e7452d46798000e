using System.Buffers.Binary;
using System.Diagnostics;
using Engine;

namespace Player;

/// <summary>An X server without a monitor. What it shows stands in a file.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private const int ColourEntryBytes = 12;

    /// <summary>A picture in which one colour covers more than this shows nothing.</summary>
    private const double BlankShare = 0.6;

    private readonly string _folder = Directory.CreateTempSubdirectory("screen").FullName;
    private readonly Process _server;

    public VirtualScreen()
    {
        // The server chooses a free display and tells it through the pipe.
        _server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x720x24", "-nolisten", "tcp", "-fbdir", _folder])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        Display = ":" + (_server.StandardOutput.ReadLine() ?? throw new StuckException(_server.StandardError.ReadToEnd()));
    }

    /// <summary>As the variable DISPLAY takes it.</summary>
    public string Display { get; }

    public bool IsBlank()
    {
        byte[] pixels = Read(out _, out _);
        var counts = new Dictionary<int, int>();
        for (int i = 0; i < pixels.Length; i += 4 * 7)
        {
            int colour = BinaryPrimitives.ReadInt32LittleEndian(pixels.AsSpan(i)) & 0xF0F0F0;
            counts[colour] = counts.GetValueOrDefault(colour) + 1;
        }
        return counts.Values.Max() > BlankShare * counts.Values.Sum();
    }

    public void Save(string file)
    {
        byte[] pixels = Read(out int width, out int height);
        PngFile.Write(file, width, height, pixels);
    }

    public void Dispose()
    {
        _server.Kill();
        _server.WaitForExit();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <returns>Red, green, blue and 255 for each pixel, bottom row first.</returns>
    private byte[] Read(out int width, out int height)
    {
        // The format of "xwd": a head of big-endian words, the colour table, then the rows with blue first.
        byte[] dump = ReadShared(Path.Combine(_folder, "Xvfb_screen0"));
        int Word(int index) => BinaryPrimitives.ReadInt32BigEndian(dump.AsSpan(index * 4));
        (width, height) = (Word(4), Word(5));
        int rowBytes = Word(12), start = Word(0) + Word(19) * ColourEntryBytes;
        byte[] pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            ReadOnlySpan<byte> row = dump.AsSpan(start + (height - 1 - y) * rowBytes, width * 4);
            Span<byte> target = pixels.AsSpan(y * width * 4, width * 4);
            for (int i = 0; i < row.Length; i += 4)
            {
                (target[i], target[i + 1], target[i + 2], target[i + 3]) = (row[i + 2], row[i + 1], row[i], 255);
            }
        }
        return pixels;
    }

    private static byte[] ReadShared(string file)
    {
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        byte[] bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
