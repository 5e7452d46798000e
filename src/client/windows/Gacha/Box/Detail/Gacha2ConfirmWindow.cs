/*
 * Asks yes or no before a draw and reports the answer through one of two actions. Create opens the
 * window from the template that Register has added, and OpenBuyWindow must follow to fill in the
 * texts and actions; without it the buttons would merely close the window. Both buttons end in
 * Finish, which removes the window and then runs the action.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks before a draw, with what it costs and what the player has.</summary>
public sealed class Gacha2ConfirmWindow : WindowView
{
    private const string Path = "Gacha2/Gacha2ConfirmWindow";
    private const int AboveWindow = 60, Width = 520;

    private readonly Label m_gachaName, m_playNumLabel, m_buyMessage;
    private readonly Gacha2ConfirmMoneyInfo m_moneyInfo;
    private Action? m_onClickedYes, m_onClickedNo;

    private Gacha2ConfirmWindow(Node root) : base(root.Dialog("glyph_treasure-chest", ButtonKind.Reward, Width))
    {
        Window.Header.Text("Title", Texts.MES_INDEX_GACHA2_TITLE_BUY, TextStyle.Title, Tone.Title);
        m_gachaName = Window.Body.Text("Name", style: TextStyle.Button).Aligned(Pivot.Centre);
        m_playNumLabel = Window.Body.Text("Draws").Aligned(Pivot.Centre);
        m_moneyInfo = new(Window.Body.Column("Money", Sizes.Small).On(Ground.Well));
        m_buyMessage = Window.Body.Paragraph("Message", style: TextStyle.Strong).Aligned(Pivot.Centre);
        Button no = Window.Footer.Button("No", Texts.MES_INDEX_DRAWLIB_03002).Cancels();
        no.OnClick.Add(OnClickedNo);
        Window.Footer.Button("Yes", Texts.MES_INDEX_DRAWLIB_03001, ButtonKind.Yes).OnClick.Add(OnClickedYes);
        // The focus starts on No, so confirming without moving it declines the draw.
        Window.Focus.First = no.Node;
    }

    public static Gacha2ConfirmWindow Create(Node parent) => Popups.Open<Gacha2ConfirmWindow>(parent, Path, AboveWindow);

    public void OpenBuyWindow(Gacha2Info info, int playNum, Action onExecute, Action onBack)
    {
        m_moneyInfo.SetInfo(info, playNum);
        m_gachaName.Text = info.gachaName;
        m_playNumLabel.Text = Texts.MES_INDEX_GACHA2_PLAY_CONFIRM.Replace("<PLAY_NUM>", $"{playNum}");
        // The currency's suffix is put in before the conversion, so text codes within it are
        // converted too.
        m_buyMessage.Text = FormatTextCodeToUICode.ConvertToUICode(Texts.MES_INDEX_GACHA2_DESC_BUY.Replace("<SUFFIX>", info.GetSuffix()));
        (m_onClickedYes, m_onClickedNo) = (onExecute, onBack);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new Gacha2ConfirmWindow(root)));

    /// <summary>
    /// The action is read as an argument before Finish clears the fields, so clearing them does not
    /// lose it.
    /// </summary>
    private void OnClickedYes() => Finish(m_onClickedYes);

    private void OnClickedNo() => Finish(m_onClickedNo);

    /// <summary>A double click answers once.</summary>
    private void Finish(Action? answer)
    {
        (m_onClickedYes, m_onClickedNo) = (null, null);
        // The window is given up before the action runs, so the action can go on to other windows.
        // On a second click the fields are null already, and nothing is invoked.
        Scene.Destroy(Node);
        answer?.Invoke();
    }
}
