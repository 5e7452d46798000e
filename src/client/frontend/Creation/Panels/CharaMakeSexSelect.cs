namespace yxMobile;

/// <summary>The step for the body: man or woman.</summary>
public sealed class CharaMakeSexSelect : CharaMakePanel
{
    private const int Picture = 150;

    /// <param name="confirm">The keys have accepted what is chosen.</param>
    public CharaMakeSexSelect(Flow parent, Action confirm) : base(parent, "Sex")
    {
        Flow row = m_base.Holding(Pivot.Centre).Row("Cards", Sizes.Wide);
        Cards = row.Node.Add(new ChoiceGroup { Confirm = confirm });
        Cards.AddCard(row, Texts.MAKE_MAN, "CharaMakeHairM00", Picture, () => OnClickCallback?.Invoke(CharaMakeTop.ClickType.Man));
        Cards.AddCard(row, Texts.MAKE_WOMAN, "CharaMakeHairF01", Picture, () => OnClickCallback?.Invoke(CharaMakeTop.ClickType.Woman));
    }

    public ChoiceGroup Cards { get; }

    public Action<CharaMakeTop.ClickType>? OnClickCallback { get; set; }
}
