/*
 * Shows a window that asks whether an address may be opened in the browser. Register stores Build
 * as the template under Path; Create opens a window from it and hands the view its address,
 * options and callback. Yes leads to Open, which notes the visit, opens the page and then calls
 * Finish; No goes to Finish directly.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Asks before a page opens outside the game.</summary>
public sealed class JumpBrowserConfirmWindow : Behaviour
{
    private const string Path = "prefabs/orvLUMO/JumpBrowserConfirmWindow";

    public required Label m_urlLabel;

    private string m_url = "";
    private bool m_useOtt;
    private int m_jumpActionType;
    private Action? m_onFinished;

    /// <param name="useOtt">Signs the player in there with a token for one use.</param>
    /// <param name="jumpActionType">How the visit is noted; 0 for not at all.</param>
    public static void Create(string url, bool useOtt, bool showUrl, int jumpActionType, int addDepth, Action? onFinished)
    {
        Node? window = ZQUITools.OpenPrefab(null, ZQResources.Load<Template>(Path, true), true, true, addDepth);
        if (window?.Get<JumpBrowserConfirmWindow>() is { } view)
        {
            (view.m_url, view.m_useOtt, view.m_jumpActionType, view.m_onFinished) = (url, useOtt, jumpActionType, onFinished);
            view.m_urlLabel.Text = url;
            view.m_urlLabel.Node.Active = showUrl;
        }
    }

    /// <summary>
    /// The runtime calls this before other code of the module runs, so the template is known by the
    /// time Create loads it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, Build);

    private static void Build(Node root)
    {
        Node window = root.Dialog("glyph_open-in-new", ButtonKind.Plain, 520, 250);
        window.Paragraph("Message", Util.getGameMessageFromLabel("MES_OPEN_BROWSER", "Open this page in your browser?"), TextStyle.Button,
            Tones.OnPaper.Main, 0, 72, 460);
        // Build knows no address yet; Create writes it into this label afterwards.
        Label url = window.Text("Url", "", TextStyle.Small, Tones.OnPaper.Link, 0, 16).Within(460);
        url.UseCodes = false;
        // The view has to exist before the buttons, which are bound to its methods.
        JumpBrowserConfirmWindow view = root.Add(new JumpBrowserConfirmWindow { m_urlLabel = url });
        window.Answer("BtnNo", Util.getGameMessageFromLabel("MES_INDEX_DRAWLIB_03002", "No"), ButtonKind.Plain, 0, 2, view.Finish)
            .Node.Add<ClosingKeys>();
        window.Answer("BtnYes", Util.getGameMessageFromLabel("MES_INDEX_DRAWLIB_03001", "Yes"), ButtonKind.Yes, 1, 2, view.Open);
    }

    private void Open()
    {
        var game = Services.Find<GameDataSet>(INSTANCEID.GAMEDATASET);
        if (m_jumpActionType != 0)
        {
            game?.m_userActionLog.addUserActionLog((UserActionLog.ActionType)m_jumpActionType, 0, 0, 0, "url=" + m_url);
        }
        // The token way needs the GameDataSet. Without one the page still opens, but as a plain
        // address.
        if (m_useOtt && game is not null)
        {
            game.OttOpenWeb(m_url, static _ => { }, GameDataSet.POrvSitePageConfig.Default, GameDataSet.ResumePhase.NONE);
        }
        else
        {
            OpenWebUtil.OpenNewTab(m_url);
        }
        Finish();
    }

    /// <summary>
    /// Both answers end here. The callback gets no argument, so the caller learns that the window
    /// is done, not which button was chosen.
    /// </summary>
    private void Finish()
    {
        Scene.Destroy(Node);
        m_onFinished?.Invoke();
    }
}
