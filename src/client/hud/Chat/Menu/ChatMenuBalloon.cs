namespace yxMobile;

/// <summary>Shows what the player is typing as the balloon that it will become.</summary>
public sealed class ChatMenuBalloon : Behaviour
{
    /// <summary>Of a line, where a full-width character counts <see cref="LetterWidth"/> and a half-width one half of it.</summary>
    private const int MAX_WIDTH = 140;

    private const int LetterWidth = 20;

    private readonly Flow m_balloonObj;
    private readonly Label m_label;
    private string _typed = "";

    private ChatMenuBalloon(Flow holder)
    {
        m_balloonObj = holder.Column("Balloon").On(Ground.Chosen).Padded(Sizes.Wide, Sizes.Small);
        m_label = m_balloonObj.Text("Text");
        m_label.UseCodes = false;
        disp = false;
    }

    public bool disp
    {
        get => m_balloonObj.Node.Active;
        set => m_balloonObj.Node.Active = value;
    }

    public string inputText
    {
        get => m_label.Text;
        set => m_label.Text = drawLib.Font.insertCR(value, MAX_WIDTH, LetterWidth);
    }

    /// <summary>0xRRGGBB, of the chat mode: who will hear the text.</summary>
    public int balloonColor
    {
        set => m_balloonObj.Widget.Colour = Graphics.getFloatColorOfColor(value).WithAlpha(1);
    }

    /// <param name="over">The balloon stands on its upper edge.</param>
    internal static ChatMenuBalloon Create(Flow over)
    {
        Flow holder = over.Pinned(Pivot.TopLeft).Padded(0, Sizes.Base);
        holder.Widget.Pivot = Pivot.BottomLeft;
        return holder.Node.Add(new ChatMenuBalloon(holder));
    }

    protected override void Frame()
    {
        const int Most = CMessageWindow.INPUT_CHAT_TEXT_MAX;
        bool enabled = Game.isEnableChatBalloonUI();
        string typed = enabled && GameMain.HasInstance ? GameMain.getInstance().imeGetInputText() : "";
        if (typed != _typed)
        {
            _typed = typed;
            disp = typed.Length > 0;
            inputText = Utilzq3d.countTextLengthForInputText(typed) > Most ? Utilzq3d.cutTextForInputText(typed, Most) : typed;
        }
    }
}
