namespace Server;

/// <summary>The banner of an offer that ends, one for each language.</summary>
public sealed class ProductPicture : IWebRequest
{
    public string Path => "/product/{file}";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.OneOf("file", "jaImage.png", "enImage.png", "zhtwImage.png");
        return NewsPicture.Of("festival.png", folder: "events");
    }
}
