using System.Buffers.Binary;

namespace Engine;

/// <summary>What an OGG Vorbis file tells about itself on its first and last page, without a decoder.</summary>
internal static class VorbisHead
{
    private const int PageHead = 27, Granule = 6, PacketHead = 16;

    /// <returns>Null when it holds something else.</returns>
    public static (int Channels, int Rate, long Frames)? Read(ReadOnlySpan<byte> file)
    {
        int packet = file.Length < PageHead ? 0 : PageHead + file[PageHead - 1], last = file.LastIndexOf("OggS"u8);
        if (packet == 0 || file.Length < packet + PacketHead || !file[packet..].StartsWith("\u0001vorbis"u8) || file.Length < last + PageHead)
        {
            return null;
        }
        ReadOnlySpan<byte> told = file[packet..];
        return (told[11], BinaryPrimitives.ReadInt32LittleEndian(told[12..]), BinaryPrimitives.ReadInt64LittleEndian(file[(last + Granule)..]));
    }
}
