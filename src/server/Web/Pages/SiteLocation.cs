/*
 * Builds the portal's pages, which all go through Show: a title, a greeting, what PortalTopic has
 * to say about the page, and links to the news and back to the game. Answer greets by the account
 * that the token leads to, while ShowTop gives other request classes the same layout with a
 * general greeting and needs no token.
 */
namespace Server;

/// <summary>Pages of the portal that the game opens with the player signed in.</summary>
public sealed class SiteLocation : IWebRequest
{
    private const string Address = "/site_location";

    private static readonly Words s_title = new("ポータル", "Player portal", "玩家網站"),
        s_welcome = new("こんにちは、<NAME>さん。", "Welcome, <NAME>.", "歡迎，<NAME>。"),
        s_top = new("旅人のためのページです。", "This is the place for travellers.", "這裡是旅人的專屬頁面。"),
        s_unknown = new("もう一度ゲームから開いてください。", "Please open this page from the game again.", "請從遊戲中重新開啟此頁面。"),
        s_news = new("お知らせを読む", "Read the news", "閱讀公告"),
        s_back = new("ゲームに戻る", "Back to the game", "返回遊戲");

    public string Path => Address;

    public object Answer(Fields fields, LocalWorld world)
    {
        string language = fields.Language();
        string page = fields.Text("page", 1, 32);
        fields.Number("connect_app_id", 1);
        // No account and an empty ConnectId both end as an empty name. The page is still shown
        // then, but asks the player to open it from the game again.
        string name = world.Accounts.Visit(fields.Text("token"))?.ConnectId ?? "";
        return Show(language, name.Length > 0 ? s_welcome.In(language).Replace("<NAME>", name) : s_unknown.In(language), page);
    }

    /// <summary>Where the banner of the event leads.</summary>
    internal static string Event(string language) => $"{Address}?lang={language}&connect_app_id=1&page=festival";

    /// <summary>The portal for those who are not signed in there.</summary>
    internal static Page ShowTop(string language, string page = "") => Show(language, s_top.In(language), page);

    private static Page Show(string language, string greeting, string page) => new(s_title.In(language), $"""
            <p>{Page.Text(greeting)}</p>
            <p>{Page.Text(PortalTopic.Find(page)?.In(language) ?? "")}</p>
            <p><a href="{News.AddressIn(language)}">{s_news.In(language)}</a></p><p><a href="game:close">{s_back.In(language)}</a></p>
            """);
}
