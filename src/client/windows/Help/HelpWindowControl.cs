using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The help book: topics at the left, and what there is to know about the chosen one.</summary>
public sealed class HelpWindowControl : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/Help/HelpWindow";

    private const int Width = 920, Height = 560, TopicWidth = 240, TopicStep = 54, PageWidth = 580, PageHeight = 446, Top = 170;
    private const int Topics = 7, AboveWindows = 100;

    private Action? _closed;

    public required Label Title { get; init; }
    public required Label Text { get; init; }
    public required ScrollView Page { get; init; }
    public required Sprite[] Rows { get; init; }

    public static HelpWindowControl CreateWindow()
    {
        Template template = Template.Find(Path)!;
        return (ZQUITools.OpenPrefab(null, template, true, true, AboveWindows) ?? template.Copy()).Get<HelpWindowControl>()!;
    }

    public override bool CheckFocus() => IsOn && Node.Get<FocusScope>()!.IsTop;

    /// <param name="screen">The message screen has no topics to choose from.</param>
    /// <param name="index">The topic; below 0 for the first.</param>
    /// <param name="title">Null for the topic's own.</param>
    public void SetScreen(HelpScreenType screen, int index, string? title)
    {
        int topic = Math.Clamp(index, 0, Topics - 1);
        for (int i = 0; i < Rows.Length; i++)
        {
            Rows[i].Node.Active = screen == HelpScreenType.List;
            Rows[i].Choose(i == topic);
            ZQUITools.SetLabelColor(Rows[i].Node.GetBelow<Label>(true), i == topic ? Tones.OnPaper.Main : Tones.OnInk.Main);
        }
        Title.Text = title ?? Words($"HELP_{topic}");
        Text.Text = Words($"HELP_{topic}_TEXT");
        Page.Reset();
    }

    /// <summary>After the player has closed it.</summary>
    public void SetClosed(Action closed) => _closed = closed;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        HelpWindowControl? view = null;
        root.Dimmer();
        Node window = root.Window(Words("HELP_TITLE"), Width, Height, () => view!.Close(), "sign_help");
        var rows = new Sprite[Topics];
        for (int i = 0; i < Topics; i++)
        {
            int topic = i;
            rows[i] = window.Row($"Topic{i}", Sizes.WindowInside + TopicWidth / 2 - Width / 2, Top - i * TopicStep, TopicWidth, Sizes.ShortRow).Click(() => view!.SetScreen(HelpScreenType.List, topic, null));
            rows[i].Node.Text("Label", Words($"HELP_{i}"), TextStyle.Strong, Tones.OnInk.Main, 20 - TopicWidth / 2, 0, Pivot.Left, 3);
        }
        Node page = window.Add("Page", (TopicWidth + Sizes.Group) / 2, -29);
        page.PaperPanel(PageWidth, PageHeight, 2);
        Label title = page.Text("Title", "", TextStyle.Title, Tones.OnPaper.Title, Sizes.WindowInside - PageWidth / 2, PageHeight / 2 - 40, Pivot.Left, 4);
        (Label text, ScrollView scroll, _) = page.LongText("Text", -8, -24, PageWidth - 2 * Sizes.WindowInside - 24, PageHeight - 120, onPaper: true, depth: 5);
        view = root.Add(new HelpWindowControl { Title = title, Text = text, Page = scroll, Rows = rows });
        root.Get<FocusScope>()!.First = rows[0].Node;
        view.SetScreen(HelpScreenType.List, 0, null);
    });

    private static string Words(string label) => FormatTextCodeToUICode.ConvertToUICode(Util.getGameMessageFromLabel(label, label));

    private void Close()
    {
        Scene.Destroy(Node);
        _closed?.Invoke();
    }

    public enum HelpScreenType
    {
        List, Message
    }
}
