namespace Engine;

/// <summary>Where the bytes of assets come from. Any thread.</summary>
internal interface IAssetFiles
{
    /// <summary>Throws <see cref="InvalidDataException"/> when there is no such file or it is damaged.</summary>
    byte[] Read(string path);
}
