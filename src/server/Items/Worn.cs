namespace Server;

/// <summary>Something on a body.</summary>
/// <param name="Slot">An <see cref="EquipSlot"/>.</param>
/// <param name="Attach">Where the model has its place for it; -1 when it does not show.</param>
/// <param name="Model">A thing of its own, or 0.</param>
/// <param name="Texture">Of clothes: counted from 1.</param>
public sealed record Worn(int Slot, int Attach, int Model, int Texture, int WeaponType = Worn.Armour)
{
    public const int Shield = 100, Armour = 101;

    public bool Shows => Attach >= 0;

    /// <summary>1 for a hat under which no hair fits.</summary>
    public int HeadFlag => ModelList.HidesHair(Model) ? 1 : 0;

    public static Worn In(EquipSlot slot, int model, int texture, int weaponType = Armour) =>
        new((int)slot, AttachOf(slot, weaponType), model, texture, weaponType);

    /// <param name="cut">Number of the clothes.</param>
    public static Worn Top(int cut) => In(EquipSlot.Body, model: 0, texture: cut + 1);

    public static Worn Trousers(int cut) => In(EquipSlot.Legs, model: 0, texture: cut + 1);

    public static Worn Hat(int model) => In(EquipSlot.Head, model, texture: 1);

    public static Worn Weapon(int model, int type) => In(EquipSlot.RightHand, model, texture: 1, type);

    private static int AttachOf(EquipSlot slot, int weaponType) => slot switch
    {
        EquipSlot.RightHand => 0,
        EquipSlot.LeftHand => weaponType == Shield ? 3 : 1, // a shield is strapped to the arm
        EquipSlot.Head => 4,
        EquipSlot.Back => 6,
        EquipSlot.Shoulders => 7,
        EquipSlot.Body => 8,
        EquipSlot.Legs => 9,
        _ => -1,
    };
}
