/*
 * Offers three buttons, each of which passes its ClickType to OnClickCallback through Choose and
 * then sends the matching event for the statistics.
 */
namespace yxMobile;

/// <summary>The first step: a ready-made man or woman, or a character of one's own.</summary>
public sealed class CharaMakeTop : CharaMakePanel
{
    private const int LargeButton = 76;

    public CharaMakeTop(Flow parent) : base(parent, "Top")
    {
        First = WideButton("Own", Texts.MAKE_OWN, "glyph_palette", OnClickMake, ButtonKind.Yes, LargeButton).Node;
        m_base.Row("Gap").High(Sizes.Wide);
        m_base.Paragraph("Or", Texts.MAKE_READY, TextStyle.Small, Tone.Second);
        WideButton("Man", Texts.MAKE_MAN, "glyph_gender-male", OnClickMan);
        WideButton("Woman", Texts.MAKE_WOMAN, "glyph_gender-female", OnClickWoman);
    }

    /// <summary>
    /// CharaMakeSexSelect uses this type too, but reports only Man and Woman.
    /// </summary>
    public enum ClickType
    {
        Man, Woman, Make
    }

    public Action<ClickType>? OnClickCallback { get; set; }

    /// <summary>Where keys begin.</summary>
    public Node First { get; }

    public void OnClickMan() => Choose(ClickType.Man, GameDataSet.ADJUST_EVENT_CHARAMAKE_AUTO_MAN);

    public void OnClickWoman() => Choose(ClickType.Woman, GameDataSet.ADJUST_EVENT_CHARAMAKE_AUTO_WOMAN);

    public void OnClickMake() => Choose(ClickType.Make, GameDataSet.ADJUST_EVENT_CHARAMAKE_CUSTOM);

    /// <summary>
    /// Without a callback the click has no effect and is not counted. The event goes out after the
    /// callback has returned, so a callback that throws sends none.
    /// </summary>
    private void Choose(ClickType type, string attribution)
    {
        if (OnClickCallback is not null)
        {
            OnClickCallback(type);
            GameDataSet.sendCharaMakeAdjustEvent(attribution);
        }
    }
}
