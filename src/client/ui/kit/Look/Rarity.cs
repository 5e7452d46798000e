namespace Kit;

/// <summary>How rare a thing is. From SR up the slot carries letters too, so that colour never stands alone.</summary>
public enum Rarity
{
    N, M, R, SR, E, EX
}
