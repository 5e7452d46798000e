/*
 * Shows a card for each class, a text about the class and a button for the other clothes. A click
 * on a card only invokes OnClickCallback; the mark moves when the one who handles it sets
 * Cards.selectCursor. The text and the click of the clothes button are likewise left to the user
 * of the panel.
 */
namespace yxMobile;

/// <summary>The step for the class, and for one of its two sets of clothes.</summary>
public sealed class CharaMakeClassSelect : CharaMakePanel
{
    private const int Picture = 64, CardWidth = 102;

    public CharaMakeClassSelect(Flow parent, Action confirm) : base(parent, "Class")
    {
        Flow row = m_base.Row("Cards", Sizes.Small);
        Cards = row.Node.Add(new ChoiceGroup { Confirm = confirm });
        string[] names = [Texts.MES_INDEX_SP_30010, Texts.MES_INDEX_SP_30011, Texts.MES_INDEX_SP_30012, Texts.MES_INDEX_SP_30013];
        foreach (ClickType job in Enum.GetValues<ClickType>())
        {
            // The callback is read at the click, so it may be set after construction.
            Cards.AddCard(row, names[(int)job], CCharaMakeWindow.SPRITE_CLASS_MARK_TBL[(int)job], Picture, () => OnClickCallback?.Invoke(job))
                .Padded(Sizes.Hair, Sizes.Wide).Wide(CardWidth);
        }
        m_infoLabel = m_base.Column("About").On(Ground.Well).Grow().Paragraph("Text");
        m_exchangeDressButton = m_base.Row("DressRow").Button("Dress", Texts.MAKE_OTHER_CLOTHES, icon: "glyph_tshirt-crew").Grow();
    }

    public enum ClickType
    {
        /// <summary>
        /// The values index the names above and the table of class marks, so all three must keep
        /// one order: Thief is 2 and takes the third of each.
        /// </summary>
        Fighter, Cleric, Thief, Wizard
    }

    public ChoiceGroup Cards { get; }

    public Label m_infoLabel { get; }

    public Button m_exchangeDressButton { get; }

    public Action<ClickType>? OnClickCallback { get; set; }
}
