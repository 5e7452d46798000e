using Wire;

namespace ClientTests;

/// <summary>The bytes of a small table of texts.</summary>
public static class MessageTable
{
    public static byte[] Of(params (int Number, string Label, string Text)[] rows) =>
        rows.Aggregate(new ByteWriter().I32(rows.Length), static (file, row) => file.I32(row.Number).Text8(row.Label).Text16(row.Text)).Written.ToArray();
}
