namespace yxMobile;

/// <summary>Kinds of chests.</summary>
public enum Gacha2RareId
{
    Normal, Rare, SuperRare
}
