/*
 * Works out from the elapsed real time how many letters of m_text are due, so a slow frame brings
 * several at once. setText, ResetDisp and turning on only raise m_reset; the next Frame empties
 * the label, and the one after it starts to count. The label is written only when both the count
 * and the resulting text have changed, and the work stops once the whole text is out.
 */
namespace yxMobile;

/// <summary>Shows a text letter by letter.</summary>
[Spare]
public sealed class ZQUIDispCharTween : Behaviour
{
    public Label? m_label;
    public string m_text = "";

    /// <summary>Letters a second.</summary>
    public float m_speed = 4;

    public Type m_type;
    public bool m_loop;

    private bool m_reset = true, m_tween = true;
    private string m_dispedText = "";
    private int m_dispCount;
    private float m_elapsedTime;

    /// <summary>Begins anew, whatever is set.</summary>
    public bool ResetDisp
    {
        set => m_reset = true;
    }

    public void setText(string text) => (m_text, m_reset) = (text, true);

    protected override void TurnedOn() => m_reset = true;

    protected override void Frame()
    {
        // The count starts at -1, which no real count equals, so a count of 0 gets through once:
        // it shows the text all grey, or ends an empty one.
        if (m_reset)
        {
            (m_reset, m_tween, m_dispedText, m_dispCount, m_elapsedTime) = (false, true, "", -1, 0);
            ZQUITools.SetLabel(m_label, m_dispedText);
            return;
        }
        if (!m_tween)
        {
            return;
        }
        m_elapsedTime += FrameTime.RealDelta;
        int length = m_text.Length, letters = (int)(m_elapsedTime * m_speed);
        // At speed 4, 0.6 seconds give 2 letters. A loop over 5 letters runs from 0 to 4 and
        // begins again, so it never reaches the length that would end it.
        int count = length == 0 ? 0 : m_loop ? letters % length : Math.Min(letters, length);
        count -= count > 0 && count < length && char.IsHighSurrogate(m_text[count - 1]) ? 1 : 0; // never half a character
        if (count == m_dispCount)
        {
            return;
        }
        m_dispCount = count;
        string text = m_type switch
        {
            Type.Normal => m_text[..m_dispCount],
            Type.GrayToLight => $"{m_text.AsSpan(0, m_dispCount)}{Tone.Disabled.Mark(m_text[m_dispCount..])}",
            _ => m_text,
        };
        if (text != m_dispedText)
        {
            m_dispedText = text;
            ZQUITools.SetLabel(m_label, text);
        }
        m_tween = m_dispCount != length;
    }

    public enum Type
    {
        Normal,

        /// <summary>The letters to come are grey.</summary>
        GrayToLight
    }
}
