using System.Buffers;

namespace Engine;

/// <summary>
/// Lends large arrays to readers, for what a file is only unpacked into. A new one for each would lie as garbage between the things that stay until
/// the collector moves them all, which stops the frame. Any thread.
/// </summary>
public static class Workroom
{
    private const int Largest = 4 << 20, MostOfOneSize = 16;

    private static ArrayPool<byte> s_arrays = Make();

    /// <summary>Lets go of the arrays, when loading is over. Those that are lent out come back or not.</summary>
    public static void Empty() => s_arrays = Make();

    /// <returns>At least so long. Its content is anything.</returns>
    internal static byte[] Lend(int length) => s_arrays.Rent(length);

    /// <summary>Nobody may look at it any more.</summary>
    internal static void TakeBack(byte[] array) => s_arrays.Return(array);

    private static ArrayPool<byte> Make() => ArrayPool<byte>.Create(Largest, MostOfOneSize);
}
