namespace yxMobile;

/// <summary>One lesson on paper: the keys or the gesture, a title and a sentence. Touches go through it to the world.</summary>
public sealed class GuideCard
{
    private const int Width = 430, AboveShortcuts = 110, PictureSize = 40;

    private readonly Flow _pictures;
    private readonly Label _title, _text, _task;

    public GuideCard(Flow place, int width = Width)
    {
        Paper = place.Column("Card", Sizes.Small).On(Ground.Paper).Wide(width);
        Paper.Node.Get<TouchArea>()!.Enabled = false;
        Flow head = Paper.Row("Head");
        _title = head.Text("Title", style: TextStyle.Title, tone: Tone.Title).Grow();
        _pictures = head.Row("Pictures", Sizes.Hair);
        _text = Paper.Paragraph("Text");
        _task = Paper.Paragraph("Task", style: TextStyle.Strong, tone: Tone.Good);
        Task = "";
    }

    public Flow Paper { get; }

    /// <summary>What the player is asked to do with it; may be empty.</summary>
    public string Task
    {
        set
        {
            _task.Text = value;
            _task.SetShown(value.Length > 0);
        }
    }

    /// <summary>Between the character and the lower edge.</summary>
    public static GuideCard AtBottom(Node root) => new(root.Corner(Pivot.Bottom, AboveShortcuts));

    /// <summary>For a lesson that goes on when the player wants it to. Escape goes on as well: there is nothing else to press.</summary>
    public Button AddButton(string text)
    {
        Button next = Paper.Row("Answer").Padded(0, Sizes.Base).Holding(Pivot.Right).Button("Next", text, ButtonKind.Yes);
        next.Node.Add<ClosingKeys>();
        return next;
    }

    /// <param name="text">May name keys and buttons by their markers.</param>
    public void Show(string title, string text, params ReadOnlySpan<string> pictures)
    {
        (_title.Text, _text.Text) = (title, GPadBtnBadge.ReplaceString(text));
        _pictures.Clear();
        foreach (string picture in pictures)
        {
            _pictures.Icon(picture, picture, PictureSize).WithSign();
        }
    }
}
