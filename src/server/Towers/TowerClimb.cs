namespace Server;

/// <summary>How far a character is on its way down the cellars of a tower. It can leave the game there, and goes on later.</summary>
public sealed class TowerClimb
{
    /// <summary>To beat on each floor. Kai of the Tower says these numbers too.</summary>
    public const int Beasts = 3, Floors = 5;

    /// <summary>The zone in which the cellars lie.</summary>
    public const string Place = "hollow";

    private static readonly Words s_floor = new("{0} 地下{1}階", "{0}, cellar {1}", "{0}地下{1}樓"), s_aim = new("モンスターを倒す", "Beat monsters", "打倒怪物");

    public int Tower { get; private set; }

    /// <summary>From 1 on; 0 outside.</summary>
    public int Floor { get; set; }

    public int Beaten { get; set; }

    /// <summary>Finds for which the bag had no room, the oldest first.</summary>
    public List<ItemKind> Waiting { get; } = [];

    /// <returns>Null for one who is not in a tower.</returns>
    public static TowerClimb? Of(Character me) => me.Zone.Key == Place && me.State<TowerClimb>() is { Floor: > 0 } climb ? climb : null;

    public void Begin(int tower) => (Tower, Floor, Beaten) = (tower, 1, 0);

    public string TitleIn(string language) => string.Format(null, s_floor.In(language), TowerFindsRequest.Name.In(language), Floor);

    public string AimIn(string language) => $"{s_aim.In(language)}  {Beaten}/{Beasts}";
}
