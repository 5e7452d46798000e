namespace yxMobile;

/// <summary>A button of the filter window for one kind of equipment.</summary>
public sealed class FilterEquipTypeItem
{
    private const int Equipment = 1;
    private const float Inactive = 0.5f;

    /// <summary>By type: its equip point bit and its picture.</summary>
    private static readonly (int Bit, string Icon)[] s_types =
    [
        (0, "glyph_view-grid"), (2, "ICN_BODY_S_001_GLOVE_L"), (4, "ICN_BODY_S_002_GLOVE_R"), (16, "ICN_BODY_S_000_BREASTPLATE"), (32, "ICN_BODY_S_006_TASSET"),
        (8, "ICN_BODY_S_003_HELMET"), (64, "ICN_BODY_S_005_DORSUM"), (128, "ICN_BODY_S_008_CLOAK"), (256, "ICN_BODY_S_004_RING"), (512, "ICN_BODY_S_009_FACE"),
    ];

    private readonly ItemSlot m_widget;

    public FilterEquipTypeItem(Flow grid, ItemType type)
    {
        Type = type;
        m_widget = grid.Slot($"{type}", Sizes.TouchLeast);
        m_widget.Show(s_types[(int)type].Icon);
        Button = m_widget.Clickable();
    }

    public enum ItemType
    {
        ALL, RIGHT_HAND, LEFT_HAND, BODY, LEG, HEAD, BACK, SHOULDER, RING, SET_UP
    }

    public ItemType Type { get; }

    public Button Button { get; }

    /// <returns>0 for all.</returns>
    public int GetEquipPointBit() => s_types[(int)Type].Bit;

    /// <exception cref="ArgumentException">All types have no category of their own.</exception>
    [Spare]
    public int GetCategory() => Type is >= ItemType.RIGHT_HAND and <= ItemType.SET_UP ? Equipment : throw new ArgumentException($"{Type} is not found");

    public void SetActiveView(bool active)
    {
        m_widget.Icon.Alpha = active ? 1 : Inactive;
        m_widget.IsChosen = active;
    }
}
