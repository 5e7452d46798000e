namespace Server;

/// <summary>How far an account is with one gacha.</summary>
public sealed class GachaProgress
{
    private const int StarsOfBonus = 10;

    /// <summary>Plays so far that were paid, or the first free one.</summary>
    public int Plays { get; set; }

    public int SilverStars { get; set; }

    public int BonusesLeft => SilverStars / StarsOfBonus;

    /// <summary>Ids of prizes that were won.</summary>
    public HashSet<string> Won { get; } = [];

    /// <returns>False when there are too few stars.</returns>
    public bool PayBonus()
    {
        bool canPay = BonusesLeft > 0;
        SilverStars -= canPay ? StarsOfBonus : 0;
        return canPay;
    }
}
