/*
 * Shows the privacy text through WebTerms.Show, which keeps the line breaks of the message. Any
 * language but "ja" and "zh-tw" gets the English text.
 */
namespace Server;

/// <summary>What happens to the player's data, for the browser.</summary>
public sealed class WebPolicy : IWebRequest
{
    public const string Address = "/web_policy";

    public string Path => Address;

    public object Answer(Fields fields, LocalWorld world) => WebTerms.Show(fields.Language() switch
    {
        "ja" => ("プライバシーについて", "この世界は、あなたのコンピューターの中だけで動きます。\n記録はこの端末だけに残り、外には何も送りません。"),
        "zh-tw" => ("隱私權", "這個世界只在你的電腦裡運作。\n紀錄只保留在這台機器上，不會向外傳送任何資料。"),
        _ => ("Privacy", "This world runs on your own computer alone.\nWhat you do is kept on this machine, and nothing is sent anywhere."),
    });
}
