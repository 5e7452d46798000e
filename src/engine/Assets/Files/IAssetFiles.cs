namespace Engine;

/// <summary>Where the bytes of assets come from. Any thread.</summary>
internal interface IAssetFiles
{
    /// <summary>Throws <see cref="InvalidDataException"/> when there is no such file or it is damaged.</summary>
    byte[] Read(string path) => Read(path, static length => new byte[length]).Array!;

    /// <param name="room">Makes an array of at least so many bytes; they come at its beginning.</param>
    ArraySegment<byte> Read(string path, Func<int, byte[]> room);

    /// <summary>The same bytes, for a reader that needs them for good and believes every number in them. Throws where they come from outside.</summary>
    LastingBytes Keep(string path);

    /// <summary>
    /// Call before so many bytes of memory are filled with what a file holds. Throws <see cref="InvalidDataException"/> when it is far more than a
    /// game needs: a small package may name one picture a thousand times.
    /// </summary>
    void Claim(long bytes)
    {
    }
}
