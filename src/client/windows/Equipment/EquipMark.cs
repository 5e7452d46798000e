namespace yxMobile;

/// <summary>Tells beside a name that another class wears the item. For the present one its picture has a mark.</summary>
public sealed class EquipMark
{
    private const int Size = 20;

    private readonly Sprite _sign;

    public EquipMark(Flow row) => _sign = row.Glyph("EquipMark", "glyph_account-multiple", Tone.Second, Size);

    public void SetItemData(ItemDataSet item)
    {
        int classBit = Game.m_myStatus.GetClassBit();
        _sign.SetShown(item.lItemId != 0 && !item.isEquipedClass(classBit) && item.isOtherClassEquiped());
    }
}
