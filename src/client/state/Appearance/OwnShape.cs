namespace yxMobile;

/// <summary>The shape of the player's character: its own one or that of something else. Lengths are the game's own units.</summary>
public record struct OwnShape()
{
    private const int UsualRadius = 19;

    public int Id, FaceNo, HairType, HairColor;
    public Colour SkinBaseColor, SkinShadowColor;

    /// <summary>Percent.</summary>
    public int Scale = 100;
    public int NameHeight = 48, HitEffectHeight = 28;
    public int Radius = UsualRadius, BattleHitRadius = UsualRadius, AddedBattleRadius;
}
