namespace Server;

/// <summary>What a page of the portal tells here, where the services that it is for do not exist: a row of "portal.csv".</summary>
/// <param name="Pages">Their numbers and names.</param>
internal sealed record PortalTopic(string[] Pages, Words About)
{
    private static readonly IReadOnlyList<PortalTopic> s_all = Table.Read("portal", static row => new PortalTopic(row.List("pages"), row.Words("about")));

    /// <returns>Null for a page that has nothing of its own to say.</returns>
    public static Words? Find(string page) => s_all.FirstOrDefault(topic => topic.Pages.Contains(page))?.About;
}
