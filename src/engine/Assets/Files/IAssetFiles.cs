namespace Engine;

/// <summary>Where the bytes of assets come from. Any thread.</summary>
internal interface IAssetFiles
{
    /// <summary>Throws <see cref="InvalidDataException"/> when there is no such file or it is damaged.</summary>
    byte[] Read(string path);

    /// <summary>The same bytes, for a reader that copies what it needs. It returns the array to the shared pool.</summary>
    ArraySegment<byte> Borrow(string path);

    /// <summary>The same bytes, for a reader that needs them for good.</summary>
    LastingBytes Keep(string path) => new(Read(path));
}
