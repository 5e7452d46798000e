using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Rows of numbers in a glTF file, such as the places of all corners.</summary>
internal readonly struct GltfRows
{
    private readonly ArraySegment<byte> _bytes;
    private readonly int _columns, _size, _stride;
    private readonly GltfNumber _number;
    private readonly bool _isShare;

    /// <param name="bytes">They begin with the first row.</param>
    /// <param name="stride">Bytes from one row to the next; 0: they follow each other.</param>
    /// <param name="isShare">Whole numbers stand for 0 to 1, or -1 to 1.</param>
    public GltfRows(ArraySegment<byte> bytes, int count, int columns, GltfNumber number, int stride, bool isShare)
    {
        _size = number switch
        {
            GltfNumber.SByte or GltfNumber.Byte => 1,
            GltfNumber.Short or GltfNumber.UShort => 2,
            GltfNumber.UInt or GltfNumber.Float => 4,
            _ => throw new InvalidDataException("It has numbers of an unknown form."),
        };
        (_bytes, Count, _columns, _number, _stride, _isShare) = (bytes, count, columns, number, stride == 0 ? _size * columns : stride, isShare);
        if (count < 0 || _stride < 0 || (count > 0 && (count - 1L) * _stride + _size * columns > bytes.Count))
        {
            throw new InvalidDataException($"It claims to have {count} rows of values.");
        }
    }

    public int Count { get; }

    /// <summary>A vector or matrix of floats. What a shorter row lacks is 1, as for a colour without alpha.</summary>
    public T Read<T>(int row) where T : unmanaged
    {
        if (_number == GltfNumber.Float && Unsafe.SizeOf<T>() == _columns * _size)
        {
            return MemoryMarshal.Read<T>(_bytes.AsSpan(row * _stride));
        }
        T result = default;
        Span<float> into = MemoryMarshal.Cast<T, float>(new Span<T>(ref result));
        for (int column = 0; column < into.Length; column++)
        {
            into[column] = column < _columns ? ReadNumber(row, column) : 1;
        }
        return result;
    }

    /// <summary>The first number of a row.</summary>
    public int ReadWhole(int row)
    {
        ReadOnlySpan<byte> from = _bytes.AsSpan(row * _stride);
        return _number switch
        {
            GltfNumber.Byte => from[0],
            GltfNumber.UShort => BinaryPrimitives.ReadUInt16LittleEndian(from),
            _ => BinaryPrimitives.ReadInt32LittleEndian(from),
        };
    }

    private float ReadNumber(int row, int column)
    {
        ReadOnlySpan<byte> from = _bytes.AsSpan(row * _stride + column * _size);
        (float value, float most) = _number switch
        {
            GltfNumber.SByte => ((sbyte)from[0], sbyte.MaxValue),
            GltfNumber.Byte => (from[0], byte.MaxValue),
            GltfNumber.Short => (BinaryPrimitives.ReadInt16LittleEndian(from), short.MaxValue),
            GltfNumber.UShort => (BinaryPrimitives.ReadUInt16LittleEndian(from), ushort.MaxValue),
            GltfNumber.UInt => (BinaryPrimitives.ReadUInt32LittleEndian(from), 1f),
            _ => (BinaryPrimitives.ReadSingleLittleEndian(from), 1f),
        };
        return _isShare ? Math.Max(value / most, -1) : value;
    }
}
