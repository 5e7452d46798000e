/*
 * Draws one row of the succession list and tells the owning control when the row is pointed at, so
 * that the text below follows. The list fills it through setItem; press, hover and key focus all
 * end in OnFocusNavigate.
 */
namespace yxMobile;

/// <summary>A slot with its skill, or a skill that can be put into one.</summary>
public sealed class VrSkillSuccessionItem : Behaviour
{
    private readonly SkillSuccessionControl _owner;
    private readonly ItemSlot _icon;
    private readonly Label _name;
    private readonly Label _equipped;

    internal VrSkillSuccessionItem(SkillSuccessionControl owner, Flow row)
    {
        _owner = owner;
        _icon = row.Slot("Icon", Sizes.Button);
        _name = row.Text("Name", style: TextStyle.Button).Grow();
        _equipped = row.Badge("Equipped", Texts.SUCCESSION_CHOSEN, Tones.Yes);
    }

    /// <summary>
    /// -1 until setItem has run; the owner finds no row for it and shows its hint.
    /// </summary>
    public int Index { get; private set; } = -1;

    public void setItem(SkillSuccessionControl.ItemData data)
    {
        Index = data.Index;
        _name.Toned(data.m_id < 0 ? Tone.Second : Tone.Main).Text = data.m_skillName;
        _icon.Show(data.m_iconName);
        // Switches the label's parent, so that the whole badge disappears and not just its text.
        _equipped.Node.Parent!.Active = data.m_equipFlag;
    }

    public void OnPress(bool pressed) => OnFocusNavigate(pressed);

    public void OnHover(bool over) => OnFocusNavigate(over);

    public void OnFocusNavigate(bool isFocus)
    {
        // Losing the focus changes nothing; the text stays until another row gains it.
        if (isFocus)
        {
            _owner.SkillInfoNotice(Index);
        }
    }
}
