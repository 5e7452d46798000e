namespace Server;

/// <summary>What a character shows to those who search for players.</summary>
public sealed class SearchProfile
{
    /// <summary>What one can look for: the bit of a profile, and that of a search.</summary>
    private static readonly (int Wish, int Filter)[] s_wishes = [(1, 4), (2, 8), (4, 16)];

    public int Wish { get; set; }

    public Words Message { get; set; } = "";

    /// <returns>0 for a filter that stands for no wish.</returns>
    public static int WishOf(int filter) => Array.Find(s_wishes, wish => wish.Filter == filter).Wish;

    public static SearchProfile Of(Being being)
    {
        SearchProfile profile = being.State<SearchProfile>();
        if (being is Traveller && profile.Wish == 0)
        {
            profile.Wish = s_wishes[being.Id % s_wishes.Length].Wish;
            profile.Message = new("いっしょに行きませんか？", "Shall we travel together?", "要不要一起冒險？");
        }
        return profile;
    }
}
