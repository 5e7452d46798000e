using Wire;

namespace yxMobile;

/// <summary>Reads a status image of any layout by the positions of the newest one. What lies past its end is 0 or empty.</summary>
internal readonly struct StatusImageReader(TbxTransBuf buffer, StatusLayout layout)
{
    public StatusLayout Layout => layout;

    public int Byte(int position) => buffer.gbuf_lookbyte(At(position));

    public int UInt16(int position) => buffer.gbuf_lookbe2(At(position));

    public int Int32(int position) => buffer.gbuf_lookbe4(At(position));

    public long Int64(int position) => buffer.gbuf_lookbe8(At(position));

    public string Text(int position, int slotLength) => buffer.gbuf_lookbe2string(At(position), slotLength);

    /// <returns>How many bytes the image has from there on.</returns>
    public int BytesFrom(int position) => Math.Max(0, buffer.gbuf_size() - At(position));

    private int At(int position) => layout != StatusLayout.Layout10 ? position : position switch
    {
        >= PLS12.PLS_TBUF_POS_BUFFDETAIL => position - PLS12.PLS_TBUF_POS_BUFFDETAIL + PLS10.PLS_TBUF_POS_BUFFDETAIL,
        >= PLS12.PLS_TBUF_POS_ADD_ATTACH_ITEM => position - PLS12.PLS_TBUF_POS_ADD_ATTACH_ITEM + PLS10.PLS_TBUF_POS_ADD_ATTACH_ITEM,
        _ => position,
    };
}
