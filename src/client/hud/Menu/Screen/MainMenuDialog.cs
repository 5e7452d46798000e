/*
 * Shows the free and the paid part of the player's money in a small dialog. CreateWindow opens it
 * under a parent from the template that Register has entered. From then on Frame compares both
 * amounts with those last shown, and formats the labels anew only when one has changed.
 */
using System.Runtime.CompilerServices;

namespace drawLib;

/// <summary>How much of the player's money was earned, and how much was bought.</summary>
public sealed class MainMenuDialog : WindowView
{
    public const string Path = "prefabs/orvLUMO/MainMenu/MainMenuDialog";

    private readonly Label m_miniKorbFreeLabel, m_miniKorbPaidLabel;
    /// <summary>
    /// The start of -1 differs even from a balance of 0 and 0, so the first frame fills both
    /// labels.
    /// </summary>
    private (long Free, long Paid) _shown = (-1, -1);

    private MainMenuDialog(Node root) : base(root.Dialog("glyph_information", ButtonKind.Reward))
    {
        Window.Header.Text("Title", Texts.MAIN_MENU_MONEY, TextStyle.Button);
        m_miniKorbFreeLabel = Window.Body.Value("Free", Texts.MAIN_MENU_MONEY_FREE);
        m_miniKorbPaidLabel = Window.Body.Value("Paid", Texts.MAIN_MENU_MONEY_PAID);
        Window.Footer.Button("Close", Texts.MES_INDEX_COMMON_CLOSE_STR).Cancels().OnClick.Add(() => Scene.Destroy(root));
    }

    public static MainMenuDialog? CreateWindow(Node parent) =>
        ZQUITools.OpenPrefab(parent, Template.Find(Path), addDepth: Sizes.WindowDepth)?.Get<MainMenuDialog>();

    /// <summary>
    /// Must have run before CreateWindow looks the path up, which a module initializer ensures.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new MainMenuDialog(root)));

    protected override void Frame()
    {
        MiniKorbPair korb = Game.m_myStatus.miniKorb;
        if (_shown != (korb.m_free, korb.m_paid))
        {
            _shown = (korb.m_free, korb.m_paid);
            m_miniKorbFreeLabel.Text = UIUtility.GetNumberInsertCommma(korb.m_free);
            m_miniKorbPaidLabel.Text = UIUtility.GetNumberInsertCommma(korb.m_paid);
        }
    }
}
