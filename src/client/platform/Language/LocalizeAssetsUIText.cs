namespace yxMobile;

/// <summary>Gives its label the one of three texts that is in the language of the packs.</summary>
public sealed class LocalizeAssetsUIText : Behaviour
{
    public string japanese = "";
    public string english = "";

    /// <summary>Traditional Chinese, as in Taiwan.</summary>
    public string tiwan = "";

    protected override void Created()
    {
        if (!LocalizeAssetResources.IsEmptyLanguage() && Node.Get<Label>() is { } label)
        {
            label.Text = LocalizeAssetResources.GetLanguage() switch
            {
                "ja" => japanese,
                "zh-tw" => tiwan,
                _ => english,
            };
        }
    }
}
