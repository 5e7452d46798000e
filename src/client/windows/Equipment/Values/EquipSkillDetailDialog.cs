namespace yxMobile;

/// <summary>What a skill of the equipment costs and does, below the list of skills.</summary>
public sealed class EquipSkillDetailDialog
{
    private readonly Flow _panel, _effects;
    private readonly Label m_infoLabel;

    public EquipSkillDetailDialog(Flow parent)
    {
        _panel = parent.Column("SkillDetail", Sizes.Hair).On(Ground.Well).Padded(Sizes.Base, Sizes.Small);
        m_infoLabel = _panel.Paragraph("SkillText", style: TextStyle.Small);
        _effects = _panel.Column("SkillEffects", 0);
        Close();
    }

    /// <summary>The place of the skill that it belongs to; -1 for none.</summary>
    public int Index { get; private set; } = -1;

    public bool IsOpened { get; private set; }

    public void Open(int arrowIdx, IEnumerable<KeyValuePair<string, string>> effects, string info)
    {
        (Index, IsOpened) = (arrowIdx, true);
        _effects.Clear();
        foreach ((string name, string value) in effects)
        {
            _effects.Value("Effect", name, value);
        }

        m_infoLabel.Text = FormatTextCodeToUICode.ConvertToUICode(info);
        _panel.SetShown(true);
    }

    public void Close()
    {
        (Index, IsOpened) = (-1, false);
        _panel.SetShown(false);
    }
}
