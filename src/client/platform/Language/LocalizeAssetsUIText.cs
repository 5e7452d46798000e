namespace yxMobile;

/// <summary>Gives its label the one of three texts that is in the language of the packs.</summary>
public sealed class LocalizeAssetsUIText : Behaviour
{
    public string japanese = "";
    public string english = "";

    /// <summary>Traditional Chinese, as in Taiwan.</summary>
    public string tiwan = "";

    /// <summary>For the time before the text tables are there.</summary>
    public static string Choose(string japanese, string english, string taiwan) => LocalizeAssetResources.GetLanguage() switch
    {
        "ja" => japanese,
        "zh-tw" => taiwan,
        _ => english,
    };

    protected override void Created()
    {
        if (!LocalizeAssetResources.IsEmptyLanguage() && Node.Get<Label>() is { } label)
        {
            label.Text = Choose(japanese, english, tiwan);
        }
    }
}
