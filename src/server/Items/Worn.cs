namespace Server;

/// <summary>Something on a body.</summary>
/// <param name="Slot">Where equipment goes: 1 right hand, 2 left hand, 3 head, 4 body, 5 legs.</param>
/// <param name="Attach">Where the model has its place for it.</param>
/// <param name="Model">A thing of its own, or 0.</param>
/// <param name="Texture">Of clothes: counted from 1.</param>
public sealed record Worn(int Slot, int Attach, int Model, int Texture, int WeaponType = Worn.Armour)
{
    public const int Armour = 101;

    private const int Chest = 8, Legs = 9, RightHand = 0, Head = 4;

    /// <param name="cut">Number of the clothes.</param>
    public static Worn Top(int cut) => new(4, Chest, 0, cut + 1);

    public static Worn Trousers(int cut) => new(5, Legs, 0, cut + 1);

    public static Worn Hat(int model) => new(3, Head, model, 1);

    public static Worn Weapon(int model, int type) => new(1, RightHand, model, 1, type);
}
