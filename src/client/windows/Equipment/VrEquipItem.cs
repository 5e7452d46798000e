namespace yxMobile;

/// <summary>A row of the equipment lists. Other lists of items share its colours.</summary>
public sealed partial class VrEquipItem
{
    public static readonly Colour EquipedBackgroundColor = Colour.Hex("232B49");

    public static Colour GetConditionColor(int percent) => Colour.Hex(percent switch { > 80 => "96E31D", > 50 => "FFCC00", _ => "FF3838" });
}
