namespace Server;

/// <summary>How far a character is on its way down the cellars of a tower.</summary>
[NotKept]
public sealed class TowerClimb
{
    /// <summary>To beat on each floor.</summary>
    public const int Beasts = 3;

    public const int Floors = 5;

    private static readonly Words s_floor = new("{0} 地下{1}階", "{0}, cellar {1}", "{0}地下{1}樓"), s_aim = new("モンスターを倒す", "Beat monsters", "打倒怪物");

    private int _left;

    public int Tower { get; private set; }

    /// <summary>From 1 on; 0 outside.</summary>
    public int Floor { get; set; }

    public int Beaten { get; set; }

    public void Begin(int tower) => (Tower, Floor, Beaten) = (tower, 1, 0);

    public void Leave() => (_left, Floor) = (Floor, 0);

    /// <summary>To the floor that was left last.</summary>
    public void Return() => Floor = _left;

    public string TitleIn(string language) => string.Format(null, s_floor.In(language), TowerFindsRequest.Name.In(language), Floor);

    public string AimIn(string language) => $"{s_aim.In(language)}  {Beaten}/{Beasts}";
}
