using Wire;

namespace Server;

/// <summary>
/// The fields of a message to the client, in their order. Each has a name, as in <see cref="MessageFields"/>; a value that does not fit is
/// an error.
/// </summary>
/// <param name="language">Of the player who gets it.</param>
public sealed class MessageWriter(ByteWriter bytes, string language)
{
    /// <summary>For what is coded by other means, such as images.</summary>
    public ByteWriter Raw => bytes;

    public string Language => language;

    /// <summary>32 bits.</summary>
    public MessageWriter Number(string name, int value) => Write(name, () => bytes.I32(value));

    /// <summary>64 bits.</summary>
    public MessageWriter Long(string name, long value) => Write(name, () => bytes.I64(value));

    /// <summary>24 bits, with or without a sign.</summary>
    public MessageWriter Medium(string name, int value) => Write(name, () => bytes.U24(Fit(value, bits: 24)));

    /// <summary>16 bits, with or without a sign.</summary>
    public MessageWriter Short(string name, int value) => Write(name, () => bytes.U16(Fit(value, bits: 16)));

    /// <summary>8 bits, with or without a sign.</summary>
    public MessageWriter Byte(string name, int value) => Write(name, () => bytes.U8(Fit(value, bits: 8)));

    /// <summary>8 bits: 0 or 1.</summary>
    public MessageWriter Flag(string name, bool value) => Byte(name, value ? 1 : 0);

    /// <summary>32 bits: 0 or 1.</summary>
    public MessageWriter Flag32(string name, bool value) => Number(name, value ? 1 : 0);

    /// <summary>Text behind a count of 32 bits.</summary>
    public MessageWriter Text(string name, Words text) => Write(name, () => bytes.Text32(text.In(language)));

    /// <summary>Text behind a count of 16 bits.</summary>
    public MessageWriter Text16(string name, Words text) => Write(name, () => bytes.Text16(text.In(language)));

    /// <summary>Text behind a count of 8 bits.</summary>
    public MessageWriter Text8(string name, Words text) => Write(name, () => bytes.Text8(text.In(language)));

    /// <summary>Text behind a count of 16 bits, with a zero byte after it.</summary>
    public MessageWriter TextZ(string name, Words text) => Write(name, () => bytes.Sz(text.In(language)));

    public MessageWriter Bytes(string name, byte[] value) => Write(name, () => bytes.Bytes(value));

    /// <summary>Fields behind their size of 32 bits.</summary>
    public MessageWriter Block(string name, Action<MessageWriter> fields) => Write(name, () =>
    {
        int opened = bytes.Open();
        fields(this);
        bytes.Close(opened);
    });

    /// <summary>A count of 32 bits, then the fields of each.</summary>
    public MessageWriter List<T>(string name, IReadOnlyCollection<T> all, Action<MessageWriter, T> fields) =>
        Number(name, all.Count).Each(name, all, fields);

    /// <summary>The fields of each, without a count.</summary>
    public MessageWriter Each<T>(string name, IEnumerable<T> all, Action<MessageWriter, T> fields) => Write(name, () =>
    {
        foreach (T one in all)
        {
            fields(this, one);
        }
    });

    private static int Fit(int value, int bits) =>
        value >= -(1 << (bits - 1)) && value < 1 << bits ? value : throw new ArgumentException($"{value} does not fit into {bits} bits.");

    private MessageWriter Write(string name, Action write)
    {
        try
        {
            write();
            return this;
        }
        catch (ArgumentException e)
        {
            throw new ArgumentException($"{name}: {e.Message}", e);
        }
    }
}
