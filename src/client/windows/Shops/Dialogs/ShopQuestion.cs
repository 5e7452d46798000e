namespace yxMobile;

/// <summary>Asks yes or no about a trade, below what it is about. Keys begin at the no. Whoever opened it takes the answer and closes it.</summary>
public abstract class ShopQuestion : WindowView
{
    private const int Width = 480;

    protected ShopQuestion(Node root, string sign) : base(root.Dialog(sign, ButtonKind.Reward, Width))
    {
        Flow heading = Window.Header.Column("Heading", Sizes.Hair).Holding(Pivot.Centre);
        m_title = heading.Text("Title", style: TextStyle.Small, tone: Tone.Second);
        m_title.SetShown(false);
        m_message = heading.Text("Message", style: TextStyle.Button);
        Button no = Window.Footer.Button("No", Texts.MES_INDEX_DRAWLIB_03002).Cancels();
        Button yes = Window.Footer.Button("Yes", Texts.MES_INDEX_DRAWLIB_03001, ButtonKind.Yes);
        no.OnClick.Add(() => Answer ??= false);
        yes.OnClick.Add(() => Answer ??= true);
        Window.Focus.First = no.Node;
    }

    /// <summary>Null until the player has answered.</summary>
    public bool? Answer { get; private set; }

    protected Label m_message { get; }

    /// <summary>A line above the question. Hidden until a question shows it.</summary>
    protected Label m_title { get; }
}
