using System.Text;
using Wire;

namespace Server;

/// <summary>The fields of a message from the client, in their order. Nothing is taken that was not checked.</summary>
public ref struct MessageFields(ReadOnlySpan<byte> body)
{
    private ByteReader _from = new(body);

    public readonly int Left => _from.Left;

    /// <summary>32 bits.</summary>
    public int Number(string name, int least = int.MinValue, int most = int.MaxValue) => Check(name, _from.I32(), least, most);

    /// <summary>16 bits, from 0 on.</summary>
    public int Short(string name, int most = ushort.MaxValue) => Check(name, _from.U16(), 0, most);

    /// <summary>8 bits, from 0 on.</summary>
    public int Byte(string name, int most = byte.MaxValue) => Check(name, _from.U8(), 0, most);

    /// <summary>8 bits: 0 or 1.</summary>
    public bool Flag(string name) => Byte(name, 1) == 1;

    public long Long(string name)
    {
        long value = _from.I64();
        return _from.Failed ? throw Fields.Bad(name) : value;
    }

    /// <summary>Text behind a count of 32 bits, without control characters but line breaks.</summary>
    /// <param name="longest">In characters.</param>
    /// <param name="control">The control character that it may hold in place of line breaks.</param>
    public string Text(string name, int shortest = 0, int longest = 256, char control = '\n')
    {
        ReadOnlySpan<byte> bytes = _from.Bytes(_from.I32());
        string text = Utf8.ToText(bytes);
        return !_from.Failed && text.Length >= shortest && text.Length <= longest && (text.Length > 0 || bytes.Length == 0)
            && !text.Any(c => char.IsControl(c) && c != control)
            ? text : throw Fields.Bad(name);
    }

    /// <summary>As <see cref="Text"/>, for what goes back to the client behind a count of 8 bits.</summary>
    public string ShortText(string name, int shortest = 0)
    {
        string text = Text(name, shortest, byte.MaxValue);
        return Encoding.UTF8.GetByteCount(text) <= byte.MaxValue ? text : throw Fields.Bad(name);
    }

    /// <summary>As <see cref="Text"/>, for what others will read: see <see cref="PlayerText"/>. It can come out shorter.</summary>
    public string Line(string name, int shortest = 0, int longest = 256) => PlayerText.Clean(Text(name, shortest, longest), breaks: false);

    /// <summary>Bytes that mean nothing here.</summary>
    public void Skip(string name, int count)
    {
        _from.Bytes(count);
        if (_from.Failed)
        {
            throw Fields.Bad(name);
        }
    }

    /// <summary>What the client found below a place: the last fields of all that tells one.</summary>
    public void SkipGround()
    {
        Flag("on ground");
        Flag("ground");
        Skip("heights", 2 * 4);
    }

    private readonly int Check(string name, int value, int least, int most) => _from.Failed || value < least || value > most ? throw Fields.Bad(name) : value;
}
