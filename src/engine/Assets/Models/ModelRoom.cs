using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Makes the arrays of one model file. All its parts may point at the same bytes, so a small file could ask for gigabytes.</summary>
internal sealed class ModelRoom(AssetFile file)
{
    /// <summary>Bytes. Curves of a few points become motions of many.</summary>
    private const long Least = 8 << 20, ForEachByte = 64;

    private long _left = Least + (long)file.Glance.Count * ForEachByte;

    public T[] Array<T>(int length) where T : unmanaged
    {
        Take<T>(length);
        return new T[length];
    }

    /// <summary>For what a reader makes by itself.</summary>
    public void Take<T>(int length) where T : unmanaged
    {
        long bytes = (long)length * Unsafe.SizeOf<T>();
        file.Claim(bytes);
        _left -= bytes;
        if (_left < 0)
        {
            throw new InvalidDataException("It asks for far more room than its bytes can fill.");
        }
    }
}
