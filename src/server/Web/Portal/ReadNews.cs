namespace Server;

/// <summary>What greeted the player last: the same news comes once.</summary>
public sealed class ReadNews
{
    public string Title { get; private set; } = "";

    /// <returns>False when the player knows it.</returns>
    public bool Greets(Words news)
    {
        string title = news.En.Split('\n')[0];
        bool isNew = Title != title;
        Title = title;
        return isNew;
    }
}
