/*
 * Builds the two windows of the region question and runs the two states that show them. Build
 * hands windows, buttons and labels to the component. StateSelectRegion then waits until a click
 * has filled m_regionValue, and StateConfirmRegion waits until m_windowResult is set. Yes stores
 * the region and ends; a cancel leads back to the choice. The click handlers only write these
 * fields, which the coroutines poll frame by frame.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The question for the region.</summary>
public sealed partial class LocalizeAssetsDownload
{
    /// <summary>
    /// Build is registered under this key and Initialize loads by it, so both must go on using the
    /// same constant.
    /// </summary>
    private const string Path = "Startup/LocalizeAssetsDownload";

    // The buttons that are offered stand around this height, a step apart.
    private const int ButtonsMiddle = -38, ButtonStep = 76;

    public required Node m_regionWindow;
    public required Node m_regionSelectWindow;

    /// <summary>In the order of <see cref="ORV_url.REGION_IDS"/>.</summary>
    public required Button[] m_regionButtons;
    /// <summary>
    /// Parallel to the buttons: the label at an index gives the confirm window its region name.
    /// </summary>
    public required Label[] m_regionLabels;

    public required Label m_regionSelectLabel;
    public required Button m_regionSelectButtonOk;

    public void OnSelectRegion(Button button)
    {
        // IndexOf gives -1 for a button that is not in the array; Max turns that into the first
        // region.
        int index = Math.Max(Array.IndexOf(m_regionButtons, button), 0);
        m_regionValue = ORV_url.REGION_IDS[index];
        m_regionSelectLabel.Text = m_regionLabels[index].Text;
    }

    public void OnSelectedRegionOK() => m_windowResult = WindowResult.OK;

    public void OnSelectedRegionCancel() => m_windowResult = WindowResult.Cancel;

    /// <summary>
    /// Runs when the module is loaded, so the template is known before Initialize asks for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    private static void Build(Node root)
    {
        // The table of messages is loaded later, in the game itself.
        root.Panel();
        Node ask = root.Add("Region");
        Node region = ask.Dialog("glyph_earth", ButtonKind.Plain, 460, 344);
        Translate(region.Text("Title", "", TextStyle.Title, Tones.OnPaper.Main, 0, 106), "どこで遊びますか？", "Where do you play?", "要在哪裡遊玩？");
        Node confirm = root.Add("Confirm");
        Node chosen = confirm.Dialog("glyph_earth", ButtonKind.Yes, 460, 250);
        Label name = chosen.Text("Name", "", TextStyle.Title, Tones.OnPaper.Title, 0, 60);
        Translate(chosen.Text("Question", "", TextStyle.Body, Tones.OnPaper.Main, 0, 18), "ここでいいですか？", "Is this right?", "這裡可以嗎？");
        (string Ja, string En, string Zh)[] names = [("日本", "Japan", "日本"), ("アジア", "Asia", "亞洲"), ("世界", "Worldwide", "全球")];
        var buttons = new Button[names.Length];
        var labels = new Label[names.Length];
        // The click handlers capture this variable, not its value, so they may be made before the
        // component exists. It must be set before the first click.
        LocalizeAssetsDownload? view = null;
        for (int i = 0; i < names.Length; i++)
        {
            // A copy for each turn: the handlers would otherwise share i, which is 3 once the loop
            // is over.
            int place = i;
            buttons[i] = region.TextButton($"Region{i}", "", ButtonKind.Plain, 0, ButtonsMiddle, 320, () => view!.OnSelectRegion(buttons[place]), height: 60);
            labels[i] = Translate(buttons[i].Node.GetBelow<Label>(true)!, names[i].Ja, names[i].En, names[i].Zh);
        }
        Button back = chosen.Answer("BtnCancel", "", ButtonKind.Plain, 0, 2, () => view!.OnSelectedRegionCancel());
        Button ok = chosen.Answer("BtnOk", "", ButtonKind.Yes, 1, 2, () => view!.OnSelectedRegionOK());
        Translate(back.Node.GetBelow<Label>(true)!, "もどる", "Back", "返回");
        Translate(ok.Node.GetBelow<Label>(true)!, "はい", "Yes", "是");
        ask.Active = confirm.Active = false;
        view = root.Add(new LocalizeAssetsDownload
        {
            m_regionWindow = ask,
            m_regionSelectWindow = confirm,
            m_regionButtons = buttons,
            m_regionLabels = labels,
            m_regionSelectLabel = name,
            m_regionSelectButtonOk = ok,
        });
    }

    private static Label Translate(Label label, string ja, string en, string zh)
    {
        // The Japanese text stays if no pack language is set when the added component is created.
        label.Text = ja;
        label.Node.Add(new LocalizeAssetsUIText { japanese = ja, english = en, tiwan = zh });
        return label;
    }

    private IEnumerator StateSelectRegion()
    {
        yield return null;
        List<int> offered = LocalizeSettings.GetRegionIdList();
        if (offered.Count == 0)
        {
            ChangeState(State.End); // nothing that this client knows; the boot takes the server's own choice
            yield break;
        }
        ShowButtons(offered);
        m_regionWindow.Active = true;
        // The region to focus first; if it is not offered, the first offered one takes its place.
        int first = BootOption.getAppliLanguage() == "ja" ? ORV_url.REGION_INDEX_JAPAN : ORV_url.REGION_INDEX_ASIA;
        Focus((offered.Contains(first) ? m_regionButtons[first] : m_regionButtons[offered[0]]).Node);
        // After a cancel the refused region is still in here and would end the loop at once.
        m_regionValue = "";
        while (m_regionValue.Length == 0)
        {
            yield return null;
        }
        m_regionWindow.Active = false;
        ChangeState(State.ConfirmRegion);
    }

    private IEnumerator StateConfirmRegion()
    {
        yield return null;
        m_regionSelectWindow.Active = true;
        Focus(m_regionSelectButtonOk.Node);
        m_windowResult = WindowResult.None;
        while (m_windowResult == WindowResult.None)
        {
            yield return null;
            if (m_multiKeyInput.oneCheckBack())
            {
                // Checked after the wait, so the back key wins over a Yes from the same frame.
                m_windowResult = WindowResult.Cancel;
            }
        }
        m_regionSelectWindow.Active = false;
        if (m_windowResult == WindowResult.OK)
        {
            LocalizeSettings.SetSelectedRegion(m_regionValue);
            ChangeState(State.End);
        }
        else
        {
            ChangeState(State.SelectRegion);
        }
    }

    private void ShowButtons(List<int> offered)
    {
        // Centres the column: three buttons stand at 38, -38 and -114, two at 0 and -76, one at
        // -38.
        float y = ButtonsMiddle + (offered.Count - 1) * ButtonStep / 2f;
        for (int i = 0; i < m_regionButtons.Length; i++)
        {
            Node button = m_regionButtons[i].Node;
            button.Active = offered.Contains(i);
            button.LocalPosition = button.LocalPosition with { Y = y };
            // A hidden button takes no step, so the column has no gaps. The order is that of the
            // array, not of the offered list.
            y -= button.Active ? ButtonStep : 0;
        }
    }

    /// <summary>Where keys and pads begin.</summary>
    private static void Focus(Node node) => EventCamera.NavTarget = node;
}
