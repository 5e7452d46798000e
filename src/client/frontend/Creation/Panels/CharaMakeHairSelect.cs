/*
 * Stacks two independent lists, each with its own cursor, above a button for random hair. The user
 * of the panel fills both lists and sets ClickNotice; until then the button does nothing.
 */
namespace yxMobile;

/// <summary>The step for the hair: one list of styles and one of colours.</summary>
public sealed class CharaMakeHairSelect : CharaMakePanel
{
    public CharaMakeHairSelect(Flow parent, Action confirm) : base(parent, "Hair")
    {
        m_base.Text("StyleCaption", Texts.MAKE_HAIR, tone: Tone.Second);
        // With a single row the greatest number of styles is also the column count, which fixes
        // how far the list can scroll.
        Styles = CharaMakeItemList.AddTo(m_base, "Styles", CCharaMakeWindow.HAIR_MAX, rows: 1, confirm);
        m_base.Text("ColourCaption", Texts.MAKE_COLOUR, tone: Tone.Second);
        Colours = CharaMakeItemList.AddTo(m_base, "Colours", CCharaMakeWindow.HAIR_COLOR_MAX, rows: 1, confirm);
        m_base.Space();
        WideButton("RandomHair", Texts.MES_INDEX_SP_30187, "glyph_auto-fix", OnClickRandomButton);
    }

    public CharaMakeItemList Styles { get; }

    public CharaMakeItemList Colours { get; }

    public Action? ClickNotice { get; set; }

    public void OnClickRandomButton() => ClickNotice?.Invoke();
}
