namespace yxMobile;

/// <summary>One item of a draw.</summary>
public sealed class Gacha2DataItem
{
    private const int SuperRareName = 3, RareName = 2;

    public int itemSrcId;
    public string name = "";

    /// <summary>The picture is the same for men and women.</summary>
    public bool isNoUseSexBit;

    /// <summary>How rare the item is, as the server names it.</summary>
    public int rareNameId;

    /// <summary>The chest that the player sees first, and the one that it turns into.</summary>
    public Gacha2RareId rareIdBefore, rareIdAfter;

    public static Gacha2RareId GetRareIdFromRareNameId(int rareNameId) => rareNameId switch
    {
        SuperRareName => Gacha2RareId.SuperRare,
        RareName => Gacha2RareId.Rare,
        _ => Gacha2RareId.Normal,
    };

    /// <summary>Some chests look worse at first, so that there is hope to the end.</summary>
    /// <param name="chance">0 to 99.</param>
    public static Gacha2RareId ChooseBefore(Gacha2RareId after, int chance) => after switch
    {
        Gacha2RareId.SuperRare => chance < 5 ? Gacha2RareId.Normal : chance < 25 ? Gacha2RareId.Rare : after,
        Gacha2RareId.Rare => chance < 20 ? Gacha2RareId.Normal : after,
        _ => after,
    };
}
