/*
 * Shows one of a fixed set of topics in a window with a list and a reading pane. A picked row and
 * SetScreen both end in ShowTopic, which sets the title, lets ShowText convert the text and
 * scrolls back to the top. Frame watches the count of input sign changes and converts the text
 * anew when it moves on. Register puts the view under Path, from where CreateWindow or a window
 * layer makes a copy.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The help book: topics at the left, and what there is to know about the chosen one.</summary>
public sealed class HelpWindowControl : WindowView
{
    public const string Path = "prefabs/orvLUMO/Help/HelpWindow";

    private const int TopicWidth = 280;

    /// <summary>The place of its topic below.</summary>
    private const int Bag = 4;

    /// <summary>
    /// The position here is the index that SetScreen takes, and it differs from the number in the
    /// text names: index 3 is HELP_7 and index 4, which Bag points to, is HELP_3. Moving an entry
    /// changes what callers open.
    /// </summary>
    private readonly Topic[] _topics =
    [
        new(Texts.HELP_0, Texts.HELP_0_TEXT),
        new(Texts.HELP_1, Texts.HELP_1_TEXT),
        new(Texts.HELP_2, Texts.HELP_2_TEXT),
        new(Texts.HELP_7, Texts.HELP_7_TEXT),
        new(Texts.HELP_3, Texts.HELP_3_TEXT),
        new(Texts.HELP_4, Texts.HELP_4_TEXT),
        new(Texts.HELP_5, Texts.HELP_5_TEXT),
        new(Texts.HELP_6, Texts.HELP_6_TEXT),
    ];

    private readonly Flow _left;
    private readonly ItemList<Topic> _list;
    private readonly ScrollColumn _page;
    private int _signChanges;

    private HelpWindowControl(Node root) : base(root.Window(Texts.HELP_TITLE, WindowSize.Medium, "sign_help"))
    {
        (_left, Flow detail) = Window.Body.ListAndDetail(listWidth: TopicWidth);
        _list = _left.List<Topic>("Topics", BuildRow, Sizes.ShortRow);
        Title = detail.Text("Title", style: TextStyle.Title, tone: Tone.Title);
        detail.Line();
        _page = detail.ScrollColumn("Page");
        Text = _page.Content.Paragraph("Text");
        Window.Footer.Hints((DisplayKeyCode.KEY_SELECT, Texts.HINT_CONFIRM), (DisplayKeyCode.KEY_CLEAR, Texts.MES_INDEX_COMMON_CLOSE_STR));

        _list.Picked += ShowTopic;
        _list.Show(_topics);
        SetScreen(HelpScreenType.List, 0, null);
    }

    public enum HelpScreenType
    {
        List, Message
    }

    public Label Title { get; }

    public Label Text { get; }

    /// <summary>For a screen that has no window logic: the view closes itself.</summary>
    public static HelpWindowControl CreateWindow()
    {
        Template template = Template.Find(Path)!;
        // OpenPrefab can give null, and then a plain copy of the template serves as the root.
        Node root = ZQUITools.OpenPrefab(null, template, once: true, addDepth: Sizes.WindowDepth) ?? template.Copy();
        HelpWindowControl view = root.Get<HelpWindowControl>()!;
        view.Window.OnClose.Set(() => Scene.Destroy(root));
        return view;
    }

    /// <param name="screen">The message screen has no topics to choose from.</param>
    /// <param name="index">The topic; below 0 for the bag, as storages ask for.</param>
    /// <param name="title">Null for the topic's own.</param>
    public void SetScreen(HelpScreenType screen, int index, string? title)
    {
        _left.SetShown(screen == HelpScreenType.List);
        // With eight topics, -1 gives 4 (the bag), 2 stays 2 and 20 is cut to 7, so the lookup
        // below stays inside the array.
        _list.Chosen = index < 0 ? Bag : Math.Min(index, _topics.Length - 1);
        Topic topic = _topics[_list.Chosen];
        // The given title goes into a copy of the record, so the topic gets its own title back
        // when it is next picked from the list.
        ShowTopic(topic with { Title = title ?? topic.Title });
    }

    protected override void Frame()
    {
        if (_signChanges != RawInput.SignChanges)
        {
            // ShowText rather than ShowTopic: a title given to SetScreen and the reader's scroll
            // position both survive the change of signs.
            ShowText(_topics[_list.Chosen]);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new HelpWindowControl(root)));

    private static Action<Topic> BuildRow(Flow row)
    {
        Label name = row.Text("Name");
        return topic => name.Text = topic.Title;
    }

    private void ShowTopic(Topic topic)
    {
        Title.Text = topic.Title;
        ShowText(topic);
        _page.ToTop();
    }

    private void ShowText(Topic topic)
    {
        // Remembers the count this text was made for; without it Frame would convert the text
        // again in each frame after a change.
        _signChanges = RawInput.SignChanges;
        Text.Text = GPadBtnBadge.ReplaceString(FormatTextCodeToUICode.ConvertToUICode(topic.Text));
    }

    private sealed record Topic(string Title, string Text);
}
