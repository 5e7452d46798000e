namespace Server;

/// <summary>The picture of an item that is tied to a token: the same for all.</summary>
public sealed class NftPicture : IWebRequest
{
    public string Path => "/nft_images/{file}";

    public object Answer(Fields fields, LocalWorld world) => NewsPicture.Of("map_2001.png");
}
