namespace yxMobile;

/// <summary>Films that the server names.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Told to the measuring of campaigns, which listens to nothing here.</summary>
    public const string ADJUST_EVENT_MOVIE_FINISH = "movie_finish", ADJUST_EVENT_CUTSCENE_FINISH = "cs1end";

    private readonly Dictionary<MovieType, MovieSettingInfo> m_movieSettingList = [];

    public enum MovieType
    {
        OPENING = 1
    }

    public MovieSettingInfo? getMovieSetting(MovieType type) => m_movieSettingList.GetValueOrDefault(type);

    public void setMovieSetting(MovieType type, MovieSettingInfo data) => m_movieSettingList[type] = data;

    public void clearAllMovieSetting() => m_movieSettingList.Clear();

    /// <param name="m_playSec">How long it is, in seconds.</param>
    public sealed record MovieSettingInfo(MovieType m_type, string m_resourceId, int m_playSec);
}
