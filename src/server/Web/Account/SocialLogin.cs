/*
 * Serves both steps of the browser login from one path. A request without a player gets a form
 * with a button for each traveller, whose hidden fields carry the checked values along. When the
 * form comes back with a player, the same checks run again, and the answer is a redirect to the
 * game's own address with the state and a new token.
 */
using System.Net;

namespace Server;

/// <summary>The login page in the browser. It sends the player back to the game with a token.</summary>
public sealed class SocialLogin : IWebRequest
{
    private static readonly string[] s_players = ["Linnea", "Tobin", "Marlow"];

    public string Path => "/social_login";

    public object Answer(Fields fields, LocalWorld world)
    {
        fields.Text("region_id", 0, 32);
        if (fields.Text("back").Length == 0)
        {
            return SiteLocation.ShowTop(fields.Language()); // the player wants to see the portal, not to log in
        }
        fields.Number("connect_app_id", 1);
        // Back wants a numeric loopback IP, so "localhost" is refused. It refuses a query too,
        // which lets the redirect below append its own "?state=", and GetLeftPart drops a
        // fragment.
        string language = fields.Language(), state = fields.Hex("state", 32), back = Back(fields.Text("back", 1));
        string player = fields.Text("player", 0, 16);
        if (player.Length > 0)
        {
            // The comparison minds case: "Tobin" passes and gets a token made for "tobin", while
            // "tobin" itself is refused.
            return s_players.Contains(player)
                ? new Redirect($"{back}?state={state}&token={world.Accounts.MakeToken(player.ToLowerInvariant())}&lang={language}")
                : throw Fields.Bad("player");
        }
        (string Name, string Value)[] kept = [("connect_app_id", "1"), ("lang", language), ("state", state), ("back", back)];
        string hidden = string.Concat(kept.Select(static f => $"<input type=hidden name={f.Name} value=\"{Page.Text(f.Value)}\">"));
        string buttons = string.Concat(s_players.Select(static p => $"<button name=player value={p}>{p}</button>"));
        (string title, string text) = language switch
        {
            "ja" => ("ログイン", "この世界には3人の旅人がいます。だれになりますか？この世界で遊ぶ人なら、だれでも同じ旅人を選べます。"),
            "zh-tw" => ("登入", "這個世界有三位旅人，你想成為誰？在這個世界遊玩的人，都可以選擇他們。"),
            _ => ("Log in", "Three travellers live in this world. Who are you? Whoever plays in this world can choose them too."),
        };
        return new Page(title, $"<p>{text}</p><form method=post>{hidden}{buttons}</form>");
    }

    /// <summary>A token must not go anywhere but to a program on this machine.</summary>
    private static string Back(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri.Scheme == "http" && IPAddress.TryParse(uri.Host, out IPAddress? host)
            && IPAddress.IsLoopback(host)
            && uri.Query.Length == 0 && uri.UserInfo.Length == 0 ? uri.GetLeftPart(UriPartial.Path) : throw Fields.Bad("back");
}
