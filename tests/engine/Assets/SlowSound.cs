namespace EngineTests.Assets;

/// <summary>Four seconds of OGG Vorbis in 160 kB, made so that each packet of three bytes names the classes of 65,535 parts.</summary>
internal static class SlowSound
{
    private const int Rate = 384_000, Seconds = 4, FramesInPacket = 32, PacketsInPage = 255, Serial = 7;

    public static byte[] Make()
    {
        using var file = new MemoryStream();
        WritePage(file, [[1, .. "vorbis"u8, 0, 0, 0, 0, 1, .. BitConverter.GetBytes(Rate), .. new byte[12], 0x66, 1]], frames: 0);
        WritePage(file, [[3, .. "vorbis"u8, 1], Tables()], frames: 0);
        byte[][] packets = [.. Enumerable.Repeat<byte[]>([0b10, 0, 0], PacketsInPage)];
        for (int frames = 0; frames < Rate * Seconds; frames += FramesInPacket * PacketsInPage)
        {
            WritePage(file, packets, Math.Min(frames + FramesInPacket * PacketsInPage, Rate * Seconds));
        }
        return file.ToArray();
    }

    /// <summary>One of each: a codebook of one long row, a flat floor, a residue without books, a mapping, a mode.</summary>
    private static byte[] Tables()
    {
        List<byte> bytes = [5, .. "vorbis"u8];
        int bits = bytes.Count * 8;
        Write(8, 0);
        Write(24, 0x564342);
        Write(16, ushort.MaxValue); // the length of a row
        Write(24, 1);
        Write(1 + 1 + 5 + 4, 0);
        Write(6 + 16, 0);
        Write(6, 0);
        Write(16, 1); // the floor's kind
        Write(5 + 2, 0);
        Write(4, 5);
        Write(6 + 16 + 24, 0);
        Write(24, FramesInPacket); // where the residue ends
        Write(24 + 6 + 8 + 3 + 1, 0);
        Write(6 + 16 + 1 + 1 + 2 + 8 + 8 + 8, 0);
        Write(6 + 1 + 16 + 16 + 8, 0);
        Write(1, 1);
        return [.. bytes];

        void Write(int count, long value)
        {
            for (int i = 0; i < count; i++, bits++)
            {
                if (bits % 8 == 0)
                {
                    bytes.Add(0);
                }
                bytes[^1] |= (byte)((i < 64 ? value >> i & 1 : 0) << bits % 8);
            }
        }
    }

    private static void WritePage(MemoryStream file, byte[][] packets, long frames)
    {
        byte[] head = [.. "OggS"u8, 0, 0, .. BitConverter.GetBytes(frames), Serial, .. new byte[11], (byte)packets.Length, .. packets.Select(static p => (byte)p.Length)];
        file.Write(head);
        foreach (byte[] packet in packets)
        {
            file.Write(packet);
        }
    }
}
