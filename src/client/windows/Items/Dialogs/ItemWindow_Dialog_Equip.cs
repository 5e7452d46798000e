/*
 * Keeps its button disabled while an answer is pending, then lets the player read the result and
 * close. Action polls Send each frame; the owner sets it after SetText, or the time limit sets it
 * with a timeout text. Only then does the base class's wait for a press begin.
 */
using System.Collections;

namespace yxMobile;

/// <summary>Waits for the answer to putting something on or off, then shows it.</summary>
public sealed class ItemWindow_Dialog_Equip : ItemWindow_Dialog
{
    private readonly AnswerWait _answer = new();
    private readonly Label m_Label;
    private readonly Button m_button;

    public ItemWindow_Dialog_Equip(Node root) : base(root.Dialog("glyph_tshirt-crew", ButtonKind.Plain))
    {
        m_Label = Window.Body.Paragraph("Text", style: TextStyle.Strong).Aligned(Pivot.Centre);
        m_button = AddCloseButton(Texts.MES_INDEX_COMMON_CONFIRM_STR, ButtonKind.Yes);
    }

    public void SetText(string text) => m_Label.Text = text;

    protected override void Showing() => m_button.IsEnabled = false;

    protected override IEnumerator Action()
    {
        _answer.Begin(late: () =>
        {
            SetText(Texts.MES_INDEX_STORAGE_ERR_TIMEOUT);
            Send = true;
        });
        while (!Send)
        {
            yield return null;
        }

        _answer.End();
        // Forgets a close asked for before the answer, which would otherwise end the dialog before
        // the result could be read.
        m_close = false;
        m_button.IsEnabled = true;
        yield return base.Action();
    }

    protected override void Destroyed() => _answer.End();
}
