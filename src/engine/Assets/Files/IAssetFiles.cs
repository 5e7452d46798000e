namespace Engine;

/// <summary>Where the bytes of assets come from. Any thread.</summary>
internal interface IAssetFiles
{
    /// <summary>Throws <see cref="InvalidDataException"/> when there is no such file or it is damaged.</summary>
    byte[] Read(string path);

    /// <summary>The same bytes, for a reader that needs them for good.</summary>
    LastingBytes Keep(string path) => new(Read(path));
}
