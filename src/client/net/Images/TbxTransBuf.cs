/*
 * Keeps a server record in two buffers: m_sgbuf holds the accepted image, m_gbuf2 is the copy that
 * transfers are decoded into and reads come from. recv_init and recv_modify, with their 24-bit
 * twins, go through Begin or Go, which check head, record, width, size and frame number before
 * Apply decodes. Apply copies the result back to m_sgbuf only when both checksums agree. A first
 * transfer has to create the buffer before recv_modify accepts anything, and expand_tmp has to run
 * before values are read.
 */
using Wire;

namespace zq3d;

/// <summary>
/// Follows a large status record of the server: first its whole image, then what changes in it. A damaged or missed transfer leaves the
/// last good image. Main thread.
/// </summary>
public sealed partial class TbxTransBuf
{
    /// <summary>
    /// Errors are below 0, so recv_modify can return a byte count or an error in the same int.
    /// </summary>
    public const int RMR_UPDATE = 0;
    public const int RMR_ERR_SHORT = -1;
    public const int RMR_ERR_TRANSBUF_SIZE = -2;
    public const int RMR_ERR_DATAID = -3;
    public const int RMR_ERR_RECV_CHKSUM = -4;
    public const int RMR_ERR_DECODE_CHKSUM = -5;
    public const int RMR_ERR_UPDATE_MODE = -6;
    public const int RMR_ERR_RECV_FRAMENO = -7;
    public const int RMR_ERR_SIGNATURE = -8;

    /// <summary>Of the other family of codes.</summary>
    public const int RMR_ERR_ADD_COUNT_TYPE = -9;

    private const int MODE_ALL = 0;
    private const int MODE_DIFF = 1;
    private const int LastFrame = 0xFFFF;

    // The largest image whose places the codes can name
    private const int MostNarrow = 0xFFFF;
    private const int MostWide = 0xFFFFFF;

    /// <summary>The last state that passed all checks.</summary>
    private byte[]? m_sgbuf;
    private int m_dataID;
    /// <summary>
    /// Frame number of the last transfer that Apply accepted; the next change must carry the one
    /// after it.
    /// </summary>
    private int m_recv_frmn;

    /// <summary>Transfers for another record are refused.</summary>
    public void set_data_id(int id) => m_dataID = id;

    /// <returns>0 before the first transfer.</returns>
    public int gbuf_size() => m_sgbuf?.Length ?? 0;

    /// <summary>
    /// Tells only that a buffer exists, not that a transfer has passed: resize_buffer alone makes
    /// it true.
    /// </summary>
    public bool validate() => m_sgbuf is not null;

    /// <returns>0 when the transfer is too short.</returns>
    [Spare]
    public static int get_recv_data_id(byte[] data, int ofs, int len) => len < CodedImageHead.Size ? 0 : CodedImageHead.Read(data.AsSpan(ofs, len)).DataId;

    /// <summary>Takes the first transfer, a whole image.</summary>
    /// <returns>RMR_UPDATE or one of the errors.</returns>
    public int recv_init(byte[] data, int dataofs, int len) => Begin(data, dataofs, len, wide: false);

    public int recv_init24(byte[] data, int dataofs, int len) => Begin(data, dataofs, len, wide: true);

    /// <summary>Takes any later transfer.</summary>
    /// <returns>The bytes it took, or one of the errors.</returns>
    public int recv_modify(byte[] data, int dataofs, int len, string label = "") => Go(data, dataofs, len, wide: false);

    public int recv_modify24(byte[] data, int dataofs, int len, string label = "") => Go(data, dataofs, len, wide: true);

    public bool resize_buffer(int siz)
    {
        m_sgbuf = new byte[siz];
        // Without this, expand_tmp could take the old copy for a current one and keep it.
        m_gbuf2 = null;
        return true;
    }

    /// <summary>All zeros, of the same size.</summary>
    [Spare]
    public void clear_buffer()
    {
        Array.Clear(m_sgbuf ?? []);
        m_gbuf2 = null;
        // The next change must then be frame 1, unless a whole image comes first and sets its own
        // number.
        m_recv_frmn = 0;
    }

    private int Begin(byte[] data, int ofs, int len, bool wide)
    {
        int error = Open(data, ofs, len, out CodedImageHead head, out ReadOnlySpan<byte> coded);
        if (error != 0)
        {
            return error;
        }
        // The first transfer decides which record is followed, whatever set_data_id said; Go
        // compares later ones with it.
        m_dataID = head.DataId;
        if (head.Wide != wide)
        {
            return RMR_ERR_ADD_COUNT_TYPE;
        }
        if (!FitImage(head))
        {
            return RMR_ERR_TRANSBUF_SIZE;
        }
        return head.Mode != MODE_ALL ? RMR_ERR_UPDATE_MODE : Apply(head, coded);
    }

    private int Go(byte[] data, int ofs, int len, bool wide)
    {
        if (!validate())
        {
            return RMR_ERR_TRANSBUF_SIZE;
        }
        int error = Open(data, ofs, len, out CodedImageHead head, out ReadOnlySpan<byte> coded);
        if (error != 0)
        {
            return error;
        }
        if (head.DataId != m_dataID)
        {
            return RMR_ERR_DATAID;
        }
        if (head.Wide != wide)
        {
            return RMR_ERR_ADD_COUNT_TYPE;
        }
        // A whole image may bring a new size, but a change edits bytes that are already there, so
        // its size must be the current one.
        if (head.Mode == MODE_ALL ? !FitImage(head) : head.ImageSize != gbuf_size())
        {
            return RMR_ERR_TRANSBUF_SIZE;
        }
        // After frame 65535 comes 1, not 0: the stored number becomes 0 and the check below adds
        // 1. A whole image skips that check, which is how the client catches up after a missed
        // frame.
        m_recv_frmn = m_recv_frmn == LastFrame ? 0 : m_recv_frmn;
        if (head.Mode == MODE_DIFF && head.Frame != m_recv_frmn + 1)
        {
            return RMR_ERR_RECV_FRAMENO;
        }
        error = Apply(head, coded);
        return error == 0 ? CodedImageHead.Size + coded.Length : error;
    }

    private static int Open(byte[] data, int ofs, int len, out CodedImageHead head, out ReadOnlySpan<byte> coded)
    {
        head = default;
        coded = default;
        // Subtracting avoids the overflow that ofs + len could have. With 100 bytes of data and a
        // len of 40, ofs may be 0 to 60; a len above 100 makes the right side negative and fails
        // too.
        if (len < CodedImageHead.Size || ofs < 0 || ofs > data.Length - len)
        {
            return RMR_ERR_SHORT;
        }
        head = CodedImageHead.Read(data.AsSpan(ofs, len));
        if (head.Magic != CodedImage.Magic)
        {
            return RMR_ERR_SIGNATURE;
        }
        if (head.CodedSize < 0 || head.CodedSize > len - CodedImageHead.Size)
        {
            return RMR_ERR_SHORT;
        }
        coded = data.AsSpan(ofs + CodedImageHead.Size, head.CodedSize);
        return 0;
    }

    private bool FitImage(CodedImageHead head)
    {
        // The limit comes before the allocation, so a damaged size cannot ask for more than 65535
        // bytes, or 16777215 when wide.
        if (head.ImageSize < 0 || head.ImageSize > (head.Wide ? MostWide : MostNarrow))
        {
            return false;
        }
        return (validate() && head.ImageSize == gbuf_size()) || resize_buffer(head.ImageSize);
    }

    private int Apply(CodedImageHead head, ReadOnlySpan<byte> coded)
    {
        if (Crc16.Of(coded) != head.CodedSum)
        {
            return RMR_ERR_RECV_CHKSUM;
        }
        expand_tmp();
        // Decoding makes the copy differ from the image. If a check below fails, the flag stays
        // down and the next expand_tmp restores the copy from m_sgbuf.
        _expanded = false;
        // A mode other than these two decodes nothing, so its image sum has to match the image as
        // it stands.
        bool fits = head.Mode switch
        {
            MODE_ALL => CodedImage.TryExpand(coded, m_gbuf2, head.Wide),
            MODE_DIFF => CodedImage.TryChange(coded, m_gbuf2, head.Wide),
            _ => true,
        };
        if (!fits || Crc16.Of(m_gbuf2) != head.ImageSum)
        {
            return RMR_ERR_DECODE_CHKSUM;
        }
        apply_tmp();
        // Moves on only after success: when a change fails here, the same frame number is still
        // expected.
        m_recv_frmn = head.Frame;
        return 0;
    }
}
