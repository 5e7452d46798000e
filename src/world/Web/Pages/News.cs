/*
 * Serves one fixed page, a title and two paragraphs in Japanese and English, at the path that the
 * banner in MemberCheck links to.
 */
namespace World;

/// <summary>What the news beside the characters lead to.</summary>
public sealed class News : IWebRequest
{
    public const string Address = "/news";

    public string Path => Address;

    public object Answer(Fields fields, LocalWorld world) => new Page("星灯りの夜まつり / Night of Lanterns",
        "<p>灯台の町で、夜まつりが はじまります。草原の道を たどって、会いに来てください。</p><p>The town below the lighthouse lights its lanterns. Follow the path across the meadow and join us.</p>");
}
