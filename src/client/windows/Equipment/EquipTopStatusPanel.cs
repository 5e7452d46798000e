namespace yxMobile;

/// <summary>The values at the top of the equipment window. Other views of equipment share its colours.</summary>
public sealed partial class EquipTopStatusPanel
{
    /// <summary>Of the icon of a class that cannot wear a piece, and of one that wears it.</summary>
    public static readonly Colour JobGrayColor = new(0.25f, 0.25f, 0.25f, 1), JobClassEquipColor = new(0.3f, 0.5f, 1, 1);
}
