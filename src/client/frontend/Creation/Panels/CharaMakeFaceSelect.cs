/*
 * Joins a scrolling list of faces, which its user fills, with a button that asks for a random one
 * through ClickNotice.
 */
namespace yxMobile;

/// <summary>The step for the face.</summary>
public sealed class CharaMakeFaceSelect : CharaMakePanel
{
    /// <summary>
    /// Room for 24 faces, of which a little over four columns show at once.
    /// </summary>
    private const int Columns = 8, Rows = 3;

    public CharaMakeFaceSelect(Flow parent, Action confirm) : base(parent, "Face")
    {
        Faces = CharaMakeItemList.AddTo(m_base, "Faces", Columns, Rows, confirm);
        m_base.Space();
        WideButton("RandomFace", Texts.MES_INDEX_SP_30188, "glyph_auto-fix", OnClickRandomButton);
    }

    public CharaMakeItemList Faces { get; }

    public Action? ClickNotice { get; set; }

    public void OnClickRandomButton() => ClickNotice?.Invoke();
}
