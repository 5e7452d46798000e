using System.Globalization;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The settings window: tabs, and a line for each option with what changes it.</summary>
public sealed class OptionsView : BaseFrameBehaviour
{
    public const string Path = "prefabs/orvLUMO/Option/OptionWindow";

    private const int Width = 860, Height = 656, RowWidth = 784, ListTop = 140, ListBottom = 76, ControlRight = 20, SliderWidth = 220, ChoiceWidth = 240, ValueWidth = 68;

    private Node? _rows;
    private int _page;

    public required TabBar Tabs { get; init; }
    public required ScrollView List { get; init; }

    /// <summary>The way back to the menu.</summary>
    public required ZQButtonContainer Back { get; init; }

    public GameOptionDataSet? Options { get; private set; }

    public Action<int, int>? Changed { get; private set; }

    /// <summary>True leads back to the menu.</summary>
    public Action<bool>? Finished { get; private set; }

    public override bool CheckFocus() => IsOn && Node.Get<FocusScope>()!.IsTop;

    /// <param name="changed">Gets an option and its new value.</param>
    public void Fill(GameOptionDataSet options, Action<int, int> changed, Action<bool> finished)
    {
        (Options, Changed, Finished) = (options, changed, finished);
        Node.Get<FocusScope>()!.First = Tabs.Node.Children[0];
        ShowPage();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root =>
    {
        OptionsView? view = null;
        root.Dimmer();
        Node window = root.Window(Util.getGameMessageFromLabel("OPTIONS", "Settings"), Width, Height, () => view!.Finished?.Invoke(false), "sign_options");
        int top = Height / 2 - 36;
        Button back = window.IconButton("BackButton", "glyph_arrow-left", ButtonKind.Plain, Width / 2 - Sizes.WindowInside - Sizes.TouchLeast * 3 / 2 - Sizes.Base, top, () => view!.Finished?.Invoke(true));
        TabBar tabs = window.Tabs("Tabs", Sizes.WindowInside - Width / 2, Height / 2 - 102, [.. OptionRow.Pages.Select(static p => Util.getGameMessageFromLabel(p.Tab, p.Tab)), LanguagePage.Tab]);
        tabs.Node.Add<TabKeys>();
        ScrollView list = window.ScrollArea<ScrollView>("Options", Sizes.WindowInside + (RowWidth - Width) / 2f, (ListBottom - ListTop) / 2f, RowWidth, Height - ListTop - ListBottom);
        window.Add("Hints", Sizes.WindowInside - Width / 2, 38 - Height / 2).Add(new KeyHintRow
        {
            InWindow = true,
            Hints = [.. TabKeys.Hints(Util.getGameMessageFromLabel("HINT_TABS")), (DisplayKeyCode.KEY_SELECT, Util.getGameMessageFromLabel("HINT_CONFIRM")),
                (DisplayKeyCode.KEY_CLEAR, Util.getGameMessageFromLabel("MES_INDEX_COMMON_CLOSE_STR"))],
        });
        view = root.Add(new OptionsView { Tabs = tabs, List = list, Back = window.Add(new ZQButtonContainer { m_containerName = "BackButton", m_buttonList = [back] }) });
        tabs.OnChange.Add(view, view.ShowPage);
    });

    private void ShowPage()
    {
        if (Options is null)
        {
            return;
        }
        Scene.DestroyNow(_rows);
        _rows = List.Node.Add("Rows", 0, List.Panel.ViewSize.Y / 2 - 16);
        if (Tabs.Chosen < OptionRow.Pages.Length)
        {
            Array.ForEach(Array.FindAll(OptionRow.Pages[Tabs.Chosen].Rows, static r => r.IsOffered), MakeRow);
        }
        else
        {
            LanguagePage.Fill(MakeLine, RowWidth / 2f - ControlRight);
        }
        ChainLines();
        List.Reset();
        _rows.SlideIn(Math.Sign(Tabs.Chosen - _page));
        _page = Tabs.Chosen;
    }

    /// <summary>Up and down go line by line. By their places alone, keys would pass over a slider between two switches.</summary>
    private void ChainLines()
    {
        List<ZQUIKeyNavigation> controls = [];
        _rows!.CollectBelow(controls);
        for (int i = 0; i < controls.Count; i++)
        {
            controls[i].onUp = i > 0 ? controls[i - 1].Node : Tabs[Tabs.Chosen].Ground.Node;
            controls[i].onDown = controls.ElementAtOrDefault(i + 1)?.Node;
        }
        for (int i = 0; i < Tabs.Count; i++)
        {
            Tabs[i].Ground.Node.Get<ZQUIKeyNavigation>()!.onDown = controls[0].Node;
        }
    }

    private Node MakeLine(string text)
    {
        int index = _rows!.Children.Count;
        Node line = _rows.Row($"Row{index}", 0, -(index + 0.5f) * (Sizes.ShortRow + Sizes.RowGap), RowWidth, Sizes.ShortRow).Node;
        Scene.DestroyNow(line.Get<ZQUIKeyNavigation>()); // only what changes the option can be used
        line.Text("Label", text, TextStyle.Strong, Tones.OnInk.Main, 20 - RowWidth / 2f, 0, Pivot.Left, 3);
        return line;
    }

    private void MakeRow(OptionRow row)
    {
        Node line = MakeLine(row.Text);
        OptionElement option = GameOptionDataSet.SaveData.Find(row.Id)!;
        int value = Options!.Number(row.Id);
        float right = RowWidth / 2f - ControlRight;
        if (option.Kind == OptionKind.Flag)
        {
            Toggle? toggle = null;
            toggle = line.Switch("Switch", value != 0, right - 36, 0, () => Changed?.Invoke(row.Id, toggle!.Value ? 1 : 0), 4);
        }
        else if (row.Choices > 0)
        {
            string[] texts = [.. Enumerable.Range(0, row.Choices).Select(row.ChoiceText)];
            DropList? list = null;
            list = line.DropDown("Choice", texts, texts[Math.Clamp(value, 0, texts.Length - 1)], right - ChoiceWidth / 2f, 0, ChoiceWidth, () => Changed?.Invoke(row.Id, Array.IndexOf(texts, list!.Value)), height: 36, depth: 4);
        }
        else
        {
            MakeSlider(line, row, option, value, right);
        }
    }

    private void MakeSlider(Node line, OptionRow row, OptionElement option, int value, float right)
    {
        Label number = line.Text("Value", Write(value), TextStyle.Strong, Tones.OnInk.Title, right, 0, Pivot.Right, 4);
        Slider? slider = null;
        slider = line.Slider("Slider", (float)(value - option.Least) / (option.Most - option.Least), right - ValueWidth - SliderWidth / 2f, 0, SliderWidth, () =>
        {
            int chosen = option.Least + (int)MathF.Round(slider!.Value * (option.Most - option.Least) / row.Step) * row.Step;
            if (number.Text != Write(chosen))
            {
                number.Text = Write(chosen);
                Changed?.Invoke(row.Id, chosen);
            }
        }, 4);
        slider.Steps = (option.Most - option.Least) / row.Step + 1;
    }

    private static string Write(int value) => value.ToString(CultureInfo.InvariantCulture);
}
