/*
 * Builds the five guild pages once, in a pile, and shows one at a time. initialize hangs Back and
 * Close on the frame, copies the player's own guild into m_guildInfo and starts the first page;
 * from then on setWindow hides the old page, shows the new one and lets it begin. The pages get
 * this window handed in, and share its openMode, its m_guildInfo and its one dialog frame.
 * openMode also decides how answers of the server are read and which text an error gets, so it
 * must match the page on show.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The window of guilds. It shows one of its pages, and keeps the guild that all of them are about.</summary>
public sealed partial class GuildWindow : WindowView
{
    public const string Path = "Guild2/GuildWindow";

    /// <summary>Parts of a guild's information that the server can be asked for, as bits.</summary>
    public const int GUILD_INFO_PARAM_DETAIL = 1, GUILD_INFO_PARAM_MEMBER_LIST = 2, GUILD_INFO_PARAM_FUND_LIST = 4,
        GUILD_INFO_PARAM_BASE = GUILD_INFO_PARAM_DETAIL | GUILD_INFO_PARAM_MEMBER_LIST | GUILD_INFO_PARAM_FUND_LIST,
        GUILD_FUND_PARAM_BASE = GUILD_INFO_PARAM_DETAIL | GUILD_INFO_PARAM_FUND_LIST;

    /// <summary>By <see cref="OpenMode"/>.</summary>
    private readonly Flow[] m_windowList;

    private GuildWindow(Node root) : base(root.Window(Texts.GUILD_TITLE, WindowSize.Medium, "BT_CMN_MENUGUILD"))
    {
        Flow pages = Window.Body.Pile("Pages").Grow();
        // Enum.GetNames goes by value, so the column at index i belongs to the mode with value i.
        // setWindow and Page rely on this when they cast a mode to an index.
        m_windowList = [.. Enum.GetNames<OpenMode>().Select(name => pages.Column(name, Sizes.Wide).Grow())];
        popupRoot = root.Add("Popups");
        // Page looks its column up in m_windowList, which must be filled by now. The dialogs are
        // built only after the pages, so a page's constructor cannot open one yet.
        m_guildCreateWindow = Page(OpenMode.Create, page => new GuildCreateWindow(page, this));
        m_guildInfoWindow = Page(OpenMode.Info, page => new GuildInfoWindow(page, this));
        m_guildMemberListWindow = Page(OpenMode.MemberList, page => new GuildMemberListWindow(page, this));
        m_guildFundPaymentWindow = Page(OpenMode.FundPayment, page => new GuildFundPaymentWindow(page, this));
        m_guildFundItemListWindow = Page(OpenMode.FundItemList, page => new GuildFundItemListWindow(page, this));
        (m_commonDialogWindow, Node content) = BuildDialogFrame(root);
        (m_waitDialog, m_waitMessage) = BuildWait(content);
        (m_resultDialog, m_resultMessage01) = BuildResult(content);
        (m_createDialog, m_createGuildName, m_createGuildComment, m_commentScrollView) = BuildQuestion(content);
        // All pages start hidden, because setWindow hides only the page that it leaves.
        Array.ForEach(m_windowList, static page => page.SetShown(false));
        Window.HasBack = true;
    }

    /// <summary>The pages.</summary>
    public enum OpenMode
    {
        /// <summary>
        /// The values index m_windowList, so they must run from 0 without gaps. They also stand
        /// before the code in error texts: -110 on Info reads (1-110), or (1:-110) when the window
        /// closes after it.
        /// </summary>
        Create, Info, MemberList, FundPayment, FundItemList
    }

    public GuildCreateWindow m_guildCreateWindow { get; }

    public GuildInfoWindow m_guildInfoWindow { get; }

    public GuildMemberListWindow m_guildMemberListWindow { get; }

    public GuildFundPaymentWindow m_guildFundPaymentWindow { get; }

    public GuildFundItemListWindow m_guildFundItemListWindow { get; }

    /// <summary>Menus and dialogs of the pages hang here.</summary>
    public Node popupRoot { get; }

    public OpenMode openMode { get; private set; }

    /// <summary>The game came back from the page on which the guild's icon is made.</summary>
    public bool isWebResume { get; set; }

    /// <summary>The guild that is shown.</summary>
    public GuildInfo m_guildInfo { get; } = new();

    private static CGuildWindow Layer => Game.m_guildWindow;

    /// <param name="mode">Only the first two pages can begin.</param>
    public void initialize(OpenMode mode)
    {
        Window.OnBack.Set(OnClickBack);
        Window.OnClose.Set(Close);
        m_guildInfo.setMyGuild();
        // Set even for a mode that is refused below, since the failure text shows its number.
        openMode = mode;
        if (mode is OpenMode.Create or OpenMode.Info)
        {
            setWindow(mode);
        }
        else
        {
            // Code 0 has no text of its own and gets the general one; the window closes once the
            // player has read it.
            OpenFailedDialog(0);
        }
    }

    /// <summary>Shows a page, which begins anew.</summary>
    public void setWindow(OpenMode mode)
    {
        // Hiding comes before showing, so that opening the current page again leaves it visible.
        m_windowList[(int)openMode].SetShown(false);
        openMode = mode;
        m_windowList[(int)mode].SetShown(true);
        Window.Title!.Text = mode switch
        {
            OpenMode.Create => Texts.GUILD_FOUND,
            OpenMode.FundPayment => Texts.GUILD_FUND,
            OpenMode.FundItemList => Texts.GUILD_SPEND,
            _ => Texts.GUILD_TITLE,
        };
        // The page begins last, when openMode and the title already belong to it.
        switch (mode)
        {
            case OpenMode.Create: m_guildCreateWindow.initialize(); break;
            case OpenMode.Info: m_guildInfoWindow.initialize(); break;
            case OpenMode.MemberList: m_guildMemberListWindow.initialize(); break;
            case OpenMode.FundPayment: m_guildFundPaymentWindow.initialize(); break;
            case OpenMode.FundItemList: m_guildFundItemListWindow.initialize(); break;
        }
    }

    public void OnClickBack()
    {
        if (openMode is not (OpenMode.Create or OpenMode.Info))
        {
            setWindow(OpenMode.Info);
        }
        else
        {
            Layer.BackToMenu();
        }
    }

    /// <summary>Closes the whole window.</summary>
    public void Close()
    {
        Window.Focus.Enabled = false;
        // The layer is handed over as the callback of the closing motion, not closed here
        // directly.
        Node.Child("Window")!.Get<WindowMotion>()!.Close(Layer.closeLayer);
    }

    /// <summary>
    /// Runs when the module loads, so the template is known under Path before a window is opened.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GuildWindow(root)));

    /// <summary>
    /// Ends a wait that is still running, so that its timeout does not open a dialog in a destroyed
    /// window.
    /// </summary>
    protected override void Destroyed() => _answer.End();

    private T Page<T>(OpenMode mode, Func<Flow, T> build) where T : Component => m_windowList[(int)mode].Node.Add(build(m_windowList[(int)mode]));
}
