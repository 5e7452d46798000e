namespace yxMobile;

/// <summary>Tells beside a name whether the item is worn: by the present class, or by another one.</summary>
public sealed class EquipMark
{
    private const int Size = 20;

    private readonly Sprite _sign;

    public EquipMark(Flow row) => _sign = row.Glyph("EquipMark", "glyph_check", Tone.Good, Size);

    public void SetItemData(ItemDataSet item)
    {
        bool isWorn = item.lItemId != 0 && item.isEquipedClass(Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET).m_myStatus.GetClassBit());
        _sign.SetShown(isWorn || item.isOtherClassEquiped());
        _sign.SpriteName = isWorn ? "glyph_check" : "glyph_account-multiple";
        _sign.Toned(isWorn ? Tone.Good : Tone.Second);
    }
}
