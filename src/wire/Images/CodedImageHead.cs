namespace Wire;

/// <summary>Stands in front of a coded image.</summary>
/// <param name="CodedSize">Bytes that follow. Check it before it is believed, like <paramref name="ImageSize"/>.</param>
/// <param name="Mode">0 the whole image, 1 changes only.</param>
/// <param name="Wide">Of the family for wide images.</param>
/// <param name="ImageSum">Checksum of the image as it shall be.</param>
/// <param name="CodedSum">Checksum of the bytes that follow.</param>
public readonly record struct CodedImageHead(uint Magic, int CodedSize, int ImageSize, int DataId, int Mode, bool Wide, int Request,
    int ImageSum, int Frame, int CodedSum)
{
    public const int Size = 24;

    private const int WideFlag = 2;

    public static CodedImageHead Read(ReadOnlySpan<byte> head)
    {
        var from = new ByteReader(head);
        (uint magic, int codedSize, int imageSize, int dataId, int flags, _) = (from.U32(), from.I32(), from.I32(), from.U16(), from.U8(), from.U8());
        return new(magic, codedSize, imageSize, dataId, flags & ~WideFlag, (flags & WideFlag) != 0, from.U16(), from.U16(), from.U16(), from.U16());
    }

    internal static int Open(ByteWriter to)
    {
        to.Add(Size);
        return to.Length;
    }

    internal static void Close(ByteWriter to, int opened, ReadOnlySpan<byte> image, int dataId, bool wide, bool changesOnly, int frame, int request)
    {
        int size = to.Length - opened;
        int flags = (wide ? WideFlag : 0) | (changesOnly ? 1 : 0);
        to.Put32(opened - 24, (int)CodedImage.Magic);
        to.Put32(opened - 20, size);
        to.Put32(opened - 16, image.Length);
        to.Put32(opened - 12, (dataId << 16) | (flags << 8));
        to.Put32(opened - 8, (request << 16) | Crc16.Of(image));
        to.Put32(opened - 4, (frame << 16) | Crc16.Of(to.Written[opened..]));
    }
}
