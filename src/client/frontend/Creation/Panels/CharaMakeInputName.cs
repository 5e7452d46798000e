/*
 * Shows the chosen class and a field with the name, where a click runs the edit action given to
 * the constructor. The panel does not take the text itself: the result comes back through SetName,
 * which also starts or stops the pulse.
 */
namespace yxMobile;

/// <summary>The step for the name. Until there is one, the request for it pulses.</summary>
public sealed class CharaMakeInputName : CharaMakePanel
{
    private readonly Label m_nameLabel, m_jobLabel;
    private readonly Sprite m_jobMark;
    private readonly FadeTween m_tweenAlpha;

    public CharaMakeInputName(Flow parent, Action edit) : base(parent, "NameStep")
    {
        Flow job = m_base.Row("Job");
        m_jobMark = job.Icon("Mark");
        m_jobLabel = job.Text("Class", style: TextStyle.Button, tone: Tone.Title);

        Flow field = m_base.Row("NameField").On(Ground.Well).High(Sizes.Row);
        m_nameLabel = field.Text("Name", Texts.MES_INDEX_SP_30149, TextStyle.Button).Grow();
        m_nameLabel.UseCodes = false;
        field.Glyph("Pencil", "glyph_pencil", Tone.Second);
        field.Clickable().OnClick.Add(edit);
        First = field.Node;
        // Runs from the start, as there is no name until SetName brings one.
        m_tweenAlpha = m_nameLabel.Node.Add(new FadeTween { From = 1, To = Tones.Pale, Duration = Times.FocusBreath, Loop = Loop.ThereAndBack });
    }

    /// <summary>Where keys begin.</summary>
    public Node First { get; }

    public bool HasName { get; private set; }

    public void SetName(string name)
    {
        // An empty name brings back the request and its pulse; null is not accepted.
        HasName = name.Length > 0;
        m_nameLabel.Text = HasName ? name : Texts.MES_INDEX_SP_30149;
        m_tweenAlpha.Enabled = !HasName;
        // The pulse may stop at any point between 1 and Pale, so a name would else stay faint.
        m_nameLabel.Alpha = 1;
    }

    public void setClassName(string text, string sprite) => (m_jobLabel.Text, m_jobMark.SpriteName) = (CharaMakeResult.ClassLine(text), sprite);
}
