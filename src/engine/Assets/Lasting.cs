using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Arrays for what is loaded and then stays: meshes, motions, samples. Any thread.</summary>
/// <remarks>
/// The collector copies a plain array twice while it grows old, and stops all threads meanwhile: with many packages at once that is megabytes
/// in one pause. These are made where nothing is moved.
/// </remarks>
public static class Lasting
{
    /// <summary>Bytes. Smaller ones are copied in no time and would only leave holes; larger ones are never moved anyway.</summary>
    private const int Smallest = 512, Largest = 85_000;

    public static T[] Array<T>(int length) where T : unmanaged =>
        GC.AllocateArray<T>(length, pinned: (long)length * Unsafe.SizeOf<T>() is >= Smallest and < Largest);
}
