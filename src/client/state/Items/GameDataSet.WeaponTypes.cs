/*
 * Numbers the weapon types from 0 to 16 without gaps, so that ItemDataSet.isWeapon can test a
 * single range; the shield types 100 and 101 lie outside it.
 */
namespace yxMobile;

/// <summary>Kinds of weapons, as items carry them.</summary>
public sealed partial class GameDataSet
{
    public const int WEAPON_TYPE_SWORD = 0;
    public const int WEAPON_TYPE_DAGGER = 1;
    public const int WEAPON_TYPE_MACE = 2;
    public const int WEAPON_TYPE_STAFF = 3;
    public const int WEAPON_TYPE_HALBERD = 4;
    public const int WEAPON_TYPE_CLAW = 5;
    public const int WEAPON_TYPE_WAND = 6;
    public const int WEAPON_TYPE_BIBLE = 7;
    public const int WEAPON_TYPE_RAPIER = 8;
    public const int WEAPON_TYPE_GLOVE = 9;
    public const int WEAPON_TYPE_GUN = 10;
    public const int WEAPON_TYPE_LANCE = 11;
    public const int WEAPON_TYPE_SICKLE = 12;
    public const int WEAPON_TYPE_KUNAI = 13;
    public const int WEAPON_TYPE_KATANA = 14;
    public const int WEAPON_TYPE_BOW = 15;
    public const int WEAPON_TYPE_ARROW = 16;
    /// <summary>
    /// Equals the last type, not one past it, so range tests must include it.
    /// </summary>
    public const int WEAPON_TYPE_END = 16;
}
