namespace yxMobile;

/// <summary>Kinds of weapons, as items carry them.</summary>
public sealed partial class GameDataSet
{
    public const int WEAPON_TYPE_SWORD = 0, WEAPON_TYPE_DAGGER = 1, WEAPON_TYPE_MACE = 2, WEAPON_TYPE_STAFF = 3, WEAPON_TYPE_HALBERD = 4, WEAPON_TYPE_CLAW = 5,
        WEAPON_TYPE_WAND = 6, WEAPON_TYPE_BIBLE = 7, WEAPON_TYPE_RAPIER = 8, WEAPON_TYPE_GLOVE = 9, WEAPON_TYPE_GUN = 10, WEAPON_TYPE_LANCE = 11, WEAPON_TYPE_SICKLE = 12;
}
