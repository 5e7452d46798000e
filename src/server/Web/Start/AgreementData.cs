/*
 * Gives the client the terms of use with their version. Texts.Of picks title and message by
 * language, and WebTerms shows the same result in the browser, so a change here reaches both. One
 * line of each text depends on where the world is kept: a null folder promises that it stays, any
 * other is named in a warning.
 */
namespace Server;

/// <summary>The terms of use that a player must accept. A higher version asks everyone again.</summary>
public sealed class AgreementData : IWebRequest
{
    /// <summary>
    /// One number serves all languages, so raising it for a change in one text asks the readers of
    /// the others as well.
    /// </summary>
    private const int Version = 2;

    public string Path => "/agreement_data";

    public object Answer(Fields fields, LocalWorld world)
    {
        (string title, string message) = Texts.Of(fields.Language(), world.TemporaryFolder);
        return new { version = Version, title, message };
    }

    /// <summary>
    /// Each language has its own copy of the folder condition, so a change to it must be made in
    /// all three. The raw strings keep their line breaks but not the indentation, while the plain
    /// strings inside the braces need \n. With a folder, the English line ends in "one day:" and
    /// the path follows on the next line.
    /// </summary>
    internal static class Texts
    {
        /// <param name="folder">As <see cref="LocalWorld.TemporaryFolder"/>.</param>
        public static (string Title, string Message) Of(string language, string? folder) => language switch
        {
            "ja" => ("ご利用にあたって", $"""
                ようこそ、ファーンホローへ。
                この世界は、あなたのコンピューターの中だけで動いています。ほかの人からは見えません。

                ・{(folder is null ? "ゲームを終えても、世界はこの端末に残ります。次は、つづきから遊べます。" : $"あなたのフォルダーに書きこめないため、世界は一時フォルダーに置かれます。いつか消えるかもしれません。\n{folder}")}
                ・ゲストとして始めると、この端末だけに記録が残ります。
                ・あなたの情報が外に送られることはありません。

                みんなが気持ちよく遊べるように、思いやりをもって接しましょう。
                いやな言葉を使ったり、ほかの人になりすましたりしないでください。
                困ったことがあったら、ひとりで悩まずに知らせてください。

                この内容に同意していただけたら、冒険に出かけましょう。
                """),
            "zh-tw" => ("使用須知", $"""
                歡迎來到芬霍洛。
                這個世界只在你的電腦裡運作，其他人看不到。

                ・{(folder is null ? "結束遊戲後，世界會保留在這台機器上，下次可以繼續冒險。" : $"無法寫入你的資料夾，因此世界存放在暫存資料夾，日後可能會消失。\n{folder}")}
                ・以訪客身分開始時，這台機器會記住你。
                ・你的資料不會傳送到外部。

                為了讓大家都玩得開心，請互相體諒。
                請不要使用傷人的言語，也不要冒充他人。
                遇到困擾時，請告訴我們。

                同意以上內容後，就出發去冒險吧。
                """),
            _ => ("Before you start", $"""
                Welcome to Fernhollow.
                This world runs on your own computer alone. Nobody else can see it.

                - {(folder is null ? "When you leave the game, this machine keeps the world. Next time you go on from there." : $"Your own folder cannot be written, so this world may be deleted one day:\n{folder}")}
                - If you play as a guest, this machine remembers you.
                - Nothing about you is sent anywhere.

                Be kind, so that everyone enjoys the game.
                Do not hurt others with words, and do not pretend to be someone else.
                If something troubles you, tell us.

                If you agree, let the adventure begin.
                """),
        };
    }
}
