/*
 * Shows one skill's icon, name and text, with a gauge for its cool-down. The constructor builds
 * the row, setItem fills it and remembers the line id, and FixedFrame uses that id to look up the
 * progress.
 */
namespace yxMobile;

/// <summary>One potential skill. For the own character it has a bar while it cools down, which flickers toward the end.</summary>
public sealed class VrPotentialItem : Behaviour
{
    private const int FlickersFrom = 80, BarWidth = 96, BarHeight = 14;
    private const float FlickerAlpha = 0.4f;

    private readonly ItemSlot _icon;
    private readonly EquipScrollLabel m_nameLabel;
    private readonly Label m_detailLabel;
    private readonly Colour _nameColour;
    private readonly Gauge m_slider;
    private int m_lineId;

    internal VrPotentialItem(Flow row)
    {
        _icon = row.Slot("Icon", Sizes.Button);
        Flow lines = row.Column("Lines", 0).Grow().Holding(Pivot.Left);
        Flow head = lines.Row("Head");
        m_nameLabel = EquipScrollLabel.On(head, "Name");
        // Worked out once for the ground of the row, as startAnim takes a finished colour.
        _nameColour = Tone.Main.On(row.IsOnPaper);
        m_slider = head.Gauge("Recast", Tones.Recasts.Heal, BarHeight).Wide(BarWidth);
        m_slider.SetShown(false);
        m_detailLabel = lines.Paragraph("Detail", style: TextStyle.Small, tone: Tone.Title);
        m_detailLabel.MaxLines = 2;
    }

    public void setItem(PlayerDataSet.PotentialSkillData skill)
    {
        m_lineId = skill.m_lineId;
        m_nameLabel.startAnim(skill.m_skillName, _nameColour);
        m_detailLabel.Text = FormatTextCodeToUICode.ConvertToUICode(skill.m_skillExposition);
        // Icon ids count from 1: id 5 gives the start number plus 4. An id of 0 or less falls back
        // to the first icon.
        _icon.Show(GuiImage.getItemIconSpriteName((int)GuiImageIndex.IMAGE_NO.SKILL_ICON_START + Math.Max(skill.m_iconId, 1) - 1));
    }

    protected override void FixedFrame()
    {
        bool isOwn = Game.m_StatusShow.GetCharacterID() == Game.m_myCharacterId;
        // Another player's skill, a line id of 0 or a missing status gives 0, which hides the bar.
        int percent = (isOwn && m_lineId != 0 ? Game.getSkillStatusSet(m_lineId) : null)?.BarPercent ?? 0;
        m_slider.SetShown(percent > 0);
        m_slider.Set(percent / 100f);
        // From 80 on the parity of the percentage sets the opacity: 81 is opaque, 82 is at 0.4.
        // The flicker thus comes from the value's own progress and needs no timer.
        m_slider.Fill.Colour = percent < FlickersFrom ? Tones.Recasts.Heal : Tones.AsDrawn.WithAlpha(int.IsOddInteger(percent) ? 1 : FlickerAlpha);
    }
}
