/*
 * Builds the settings window and redraws its list whenever a tab is chosen. Show must be called to
 * fill the first page; from then on ShowPage clears the list, adds the lines of the chosen tab and
 * links them for the keys. Option lines come from OptionRow.Pages, the language and account pages
 * fill themselves through AddLine. The view only reads the options: a control raises Changed with
 * id and value, and whoever listens has to set and store it.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The settings window: tabs, and a line for each option with what changes it.</summary>
public sealed class OptionsView : WindowView
{
    public const string Path = "prefabs/orvLUMO/Option/OptionWindow";

    /// <summary>Of the controls at the right end of the lines.</summary>
    internal const int ControlWidth = 260, ControlHeight = 36;

    private const int ValueWidth = 52;

    /// <summary>
    /// The page drawn last, kept only to tell which way the next one slides in.
    /// </summary>
    private int _page;
    private bool _inWorld;

    private OptionsView(Node root) : base(root.Window(Texts.OPTIONS, WindowSize.Medium, "sign_options"))
    {
        IEnumerable<string> options = OptionRow.Pages.Select(static page => Util.getGameMessageFromLabel(page.Tab));
        // ShowPage tells pages apart by this order: the option pages, then language, then account.
        // With six option pages, language is tab 6 and account tab 7.
        Tabs = Window.Body.Tabs("Tabs", [.. options, Texts.SIGN_IN_LANGUAGE, .. AccountPage.IsOffered ? [Texts.ACCOUNT] : Array.Empty<string>()]);
        List = Window.Body.ScrollColumn("Options", Sizes.RowGap);
        Window.Footer.Hints(
        [
            .. TabKeys.Hints(Texts.HINT_TABS),
            (DisplayKeyCode.KEY_SELECT, Texts.HINT_CONFIRM),
            (DisplayKeyCode.KEY_CLEAR, Texts.MES_INDEX_COMMON_CLOSE_STR),
        ]);

        Tabs.OnChange.Add(ShowPage);
    }

    /// <summary>Gets an option and its new value.</summary>
    public event Action<int, int>? Changed;

    public TabBar Tabs { get; }

    public ScrollColumn List { get; }

    /// <summary>The player wants to see the controls explained once the window has closed.</summary>
    public bool WantsControlGuide { get; private set; }

    /// <param name="inWorld">Only there can the controls be shown.</param>
    public void Show(bool inWorld = false)
    {
        _inWorld = inWorld;
        Window.Focus.First = Tabs[0].Ground.Node;
        // Called directly, because inWorld can change the lines without a change of tab.
        ShowPage();
    }

    /// <summary>
    /// Runs when the module loads, so the template is known before a window is asked for by Path.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new OptionsView(root)));

    private static string Write(int value) => value.ToString(CultureInfo.InvariantCulture);

    private void ShowPage()
    {
        List.Content.Clear();
        if (Tabs.Chosen < OptionRow.Pages.Length)
        {
            foreach (OptionRow row in OptionRow.Pages[Tabs.Chosen].Rows.Where(static row => row.IsOffered))
            {
                AddOption(row, Options.Number(row.Id));
            }
            // Compared by label, not by index, so the extra switch stays with its tab when the
            // pages are reordered.
            if (_inWorld && OptionRow.Pages[Tabs.Chosen].Tab == nameof(Texts.OPTION_TAB_CONTROL))
            {
                Toggle guide = AddLine(Texts.OPTION_SHOW_CONTROLS).Switch("ShowControls", WantsControlGuide);
                guide.OnChange.Add(() => WantsControlGuide = guide.Value);
            }
        }
        else if (Tabs.Chosen == OptionRow.Pages.Length)
        {
            LanguagePage.Fill(AddLine);
        }
        else
        {
            AccountPage.Fill(AddLine, Node);
        }
        // Has to come after the last line is added, as it links the controls it finds in the list.
        ChainLines();
        List.ToTop();
        // From tab 1 to 3 the sign is 1, back again it is -1, and redrawing the same tab gives 0.
        // _page must still hold the old tab here.
        List.Content.Node.SlideIn(Math.Sign(Tabs.Chosen - _page));
        _page = Tabs.Chosen;
    }

    /// <summary>Up and down go line by line. By their places alone, keys would pass over a slider between two switches.</summary>
    private void ChainLines()
    {
        List<ZQUIKeyNavigation> controls = [];
        List.Content.Node.CollectBelow(controls);
        for (int i = 0; i < controls.Count; i++)
        {
            // The first control leads up to the chosen tab; the last has nothing below it.
            controls[i].onUp = i > 0 ? controls[i - 1].Node : Tabs[Tabs.Chosen].Ground.Node;
            controls[i].onDown = controls.ElementAtOrDefault(i + 1)?.Node;
        }
        for (int i = 0; i < Tabs.Count; i++)
        {
            // The old page's controls are gone, so all tabs are pointed at the new first one. A
            // page therefore needs at least one control.
            Tabs[i].Ground.Node.Get<ZQUIKeyNavigation>()!.onDown = controls[0].Node;
        }
    }

    private Flow AddLine(string text)
    {
        // The count is taken before the row is added, so a cleared page starts again at Row0.
        Flow line = List.Content.Row($"Row{List.Content.Node.Children.Count}").On(Ground.Row).High(Sizes.ShortRow);
        line.Text("Label", text).Grow();
        return line;
    }

    private void AddOption(OptionRow row, int value)
    {
        Flow line = AddLine(row.Text);
        OptionElement option = GameOptionDataSet.SaveData.Find(row.Id)!;
        if (option.Kind == OptionKind.Flag)
        {
            Toggle toggle = line.Switch("Switch", value != 0);
            toggle.OnChange.Add(() => Changed?.Invoke(row.Id, toggle.Value ? 1 : 0));
        }
        else if (row.Choices is { } choices)
        {
            string[] texts = [.. choices.Select(static label => Util.getGameMessageFromLabel(label))];
            // A value beyond the labels only shows the nearest one; the option itself keeps its
            // value until the player chooses.
            DropList choice = line.DropDown("Choice", texts, texts[Math.Clamp(value, 0, texts.Length - 1)], height: ControlHeight).Wide(ControlWidth);
            choice.OnChange.Add(() => Changed?.Invoke(row.Id, choice.SelectedIndex));
        }
        else
        {
            AddSlider(line, row, option, value);
        }
    }

    private void AddSlider(Flow line, OptionRow row, OptionElement option, int value)
    {
        // A slider needs limits of its own in SaveData: with the widest int limits this difference
        // overflows, and with equal ones the division below has no range.
        int range = option.Most - option.Least;
        Slider slider = line.Slider("Slider", (float)(value - option.Least) / range).Wide(ControlWidth);
        Label number = line.Text("Value", Write(value), tone: Tone.Title).Wide(ValueWidth).Aligned(Pivot.Right);
        // Both ends count: 0 to 100 by 5 gives 21 places.
        slider.Steps = range / row.Step + 1;
        slider.OnChange.Add(() =>
        {
            // Rounds to a whole number of steps from Least. With 0 to 100 by 5, a slider at 0.37
            // gives 7.4, so 7 steps and the value 35.
            int chosen = option.Least + (int)MathF.Round(slider.Value * range / row.Step) * row.Step;
            number.Text = Write(chosen);
            Changed?.Invoke(row.Id, chosen);
        });
    }
}
