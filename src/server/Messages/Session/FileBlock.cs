using static Wire.ProtocolIds;

namespace Server;

/// <summary>A part of a file.</summary>
public sealed class FileBlock : IGameRequest
{
    private const int LargestBlock = 921600;

    public int Id => CL_FILEDATA_REQUEST;

    public void Answer(ref MessageFields fields, Player player)
    {
        string id = fields.Text("id", 1, 64);
        int number = fields.Number("block", 0), blockSize = fields.Number("block size", 1024, LargestBlock);
        (byte[] hash, int size) = (id == player.World.Faults.LostFile ? null : Packages.Look(id)) ?? (new byte[16], 0);
        long start = (long)number * blockSize;
        if (size > 0 && start >= size)
        {
            throw Fields.Bad("block");
        }
        player.Send(SV_FILEDATA_RESULT, to =>
        {
            int length = (int)Math.Clamp(size - start, 0, blockSize), blocks = (size + blockSize - 1) / blockSize;
            to.Text("id", id)
                .Number("size", size) // 0: there is no such file
                .Number("block size", blockSize)
                .Number("blocks", blocks)
                .Number("block", number)
                .Number("length", length)
                .Bytes("hash", hash);
            if (length > 0)
            {
                using Stream file = Packages.Open(id)!;
                file.Position = start;
                Span<byte> bytes = to.Raw.Add(length);
                file.ReadExactly(bytes);
                player.Pace.Add(length);
                if (id == player.World.Faults.DamagedFile)
                {
                    bytes.Reverse();
                }
            }
        });
    }
}
