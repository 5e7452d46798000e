using System.Buffers.Binary;
using System.Globalization;

namespace wrap;

/// <summary>One stream of bytes, kept as numbers under the keys "0", "1" and so on. The options use it.</summary>
/// <remarks>A shorter stream leaves the end of an older one behind; whoever reads it must know its own end.</remarks>
public sealed partial class RecordStore
{
    private const int FirstSize = 3072;

    private MemoryStream? m_buf;

    /// <returns>Null when nothing is stored.</returns>
    public BinaryReader? openInputStream()
    {
        List<byte> bytes = [];
        byte[] word = new byte[4];
        for (int i = 0; StoredSettings.Has(Key(i)); i++)
        {
            BinaryPrimitives.WriteInt32LittleEndian(word, StoredSettings.GetInt(Key(i)));
            bytes.AddRange(word);
        }
        return bytes.Count == 0 ? null : new(new MemoryStream([.. bytes]));
    }

    /// <summary>Write the whole stream, then call <see cref="closeRecordStore"/>.</summary>
    public BinaryWriter openOutputStream()
    {
        m_buf = new(FirstSize);
        return new(m_buf);
    }

    public void closeRecordStore()
    {
        if (m_buf is null)
        {
            return;
        }
        byte[] bytes = m_buf.ToArray(); // works also when the caller has closed its writer
        Array.Resize(ref bytes, (bytes.Length + 3) / 4 * 4);
        StoredSettings.SetInts(Enumerable.Range(0, bytes.Length / 4)
            .ToDictionary(Key, i => BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(4 * i))));
        StoredSettings.Save();
        m_buf = null;
    }

    private static string Key(int i) => i.ToString(CultureInfo.InvariantCulture);
}
