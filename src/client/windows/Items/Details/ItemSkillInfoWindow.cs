/*
 * Lays out a skill dialog: an icon beside name and type, four captioned values, a description and
 * a close button. The constructor only creates the parts; a subclass such as SkillInfoWindow
 * writes the texts into the public fields and gives the close button its handler.
 */
namespace yxMobile;

/// <summary>The parts of a dialog about a skill. Others fill it.</summary>
public class ItemSkillInfoWindow : WindowView
{
    public readonly ItemSlot m_iconThumbnail;
    public readonly Label m_SkillName, m_SkillType, m_SkillProperties, m_BurstCnt, m_CastTime, m_CoolTime, m_DetailText;
    public readonly Button m_CloseBtn;

    public ItemSkillInfoWindow(Node root) : base(root.Dialog("glyph_flash", ButtonKind.Plain))
    {
        Flow head = Window.Body.Row("Head");
        m_iconThumbnail = head.Slot("Icon");
        Flow names = head.Column("Names", Sizes.Hair).Grow();
        m_SkillName = names.Text("Name", style: TextStyle.Button);
        m_SkillType = names.Text("Type", style: TextStyle.Small, tone: Tone.Second);
        // The caption is fixed here and the returned label holds the value alone, so whoever fills
        // it sets no caption.
        m_SkillProperties = Window.Body.Value("Cost", Texts.BAG_SKILL_COST);
        m_BurstCnt = Window.Body.Value("Burst", Texts.BAG_SKILL_CHARGE);
        m_CastTime = Window.Body.Value("Cast", Texts.BAG_SKILL_CAST);
        m_CoolTime = Window.Body.Value("Wait", Texts.BAG_WAIT);
        m_DetailText = Window.Body.Column("Story").On(Ground.Well).Paragraph("Text");
        m_CloseBtn = Window.Footer.Button("Dismiss", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels();
    }
}
