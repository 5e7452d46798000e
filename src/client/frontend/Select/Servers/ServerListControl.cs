/*
 * Builds the window of servers and marks the current row. A caller empties it with initialize,
 * adds a row for each server with addList and names the current one with UpdateItemScale, which a
 * row also calls when it gets the focus. A click on a row passes the server's id to the action
 * given to addList, while closing the window goes to OnClickCallback.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The window with all servers. The current row is paper, and a little larger than the others.</summary>
public sealed class ServerListControl : Behaviour
{
    public const string Path = "CharaSel/ServerList";

    private const int Depth = 10;
    private const float OtherScale = 0.9f;

    private static readonly WindowSize s_size = new(640, 460);

    private readonly List<ServerListItem> m_serverItemList = [];
    private readonly WindowFrame _window;
    private readonly ScrollColumn m_scrollView;

    /// <summary>The list follows the current row, until the player drags it.</summary>
    private bool m_isEnableRectOnChild = true;

    private ServerListControl(Node root)
    {
        root.Panel(Depth).Fill();
        _window = root.Window(Texts.SERVER_LIST_TITLE, s_size, "sign_server");
        m_scrollView = _window.Body.ScrollColumn("Servers", Sizes.RowGap);
        m_scrollView.View.OnDragStart.Add(DisableRectOnChild);
        _window.OnClose.Add(OnClickClose);
    }

    /// <summary>After the list.</summary>
    protected override int StepOrder => 2002;

    /// <summary>The player wants to close the window.</summary>
    public Action? OnClickCallback { get; set; }

    public void initialize()
    {
        // Rows and list are emptied together, or UpdateItemScale would go on working on rows that
        // have left the window.
        m_scrollView.Content.Clear();
        m_serverItemList.Clear();
    }

    public void resetPosition() => m_scrollView.ToTop();

    /// <param name="chosen">Gets the server's id.</param>
    public void addList(int menuIndex, ServerStateGetter.ServerInfo? info, Action<string> chosen)
    {
        // A null server gets no row but still uses up its index: with null at 1, the row with
        // index 2 is second in the list. UpdateItemScale therefore compares m_menuIndex, not
        // positions.
        if (info is null)
        {
            return;
        }
        ServerListItem item = ServerListItem.AddRow(m_scrollView.Content, $"Server{menuIndex}");
        item.setItem(menuIndex, info);
        item.OnClickCallback = chosen;
        item.Node.Steered().onFocusNavigate = focus =>
        {
            if (focus)
            {
                UpdateItemScale(menuIndex);
            }
        };
        m_serverItemList.Add(item);
    }

    public void UpdateItemScale(int currentIndex)
    {
        foreach (ServerListItem item in m_serverItemList)
        {
            bool isCurrent = item.m_menuIndex == currentIndex;
            item.Node.LocalScale = new(isCurrent ? 1 : OtherScale);
            item.Node.Get<Flow>()!.Ground = isCurrent ? Ground.Chosen : Ground.Row;
            // After a drag rows no longer scroll into view, so the list stays where the player put
            // it. A controller cannot do without the scrolling and keeps it.
            item.Node.Steered().m_scrollInView = m_isEnableRectOnChild || EventCamera.Scheme == Scheme.Controller;
            // Assigned only when it differs, so a repeated call for the same row leaves the focus
            // alone.
            if (isCurrent && _window.Focus.First != item.Node)
            {
                _window.Focus.First = item.Node;
            }
        }
    }

    [Spare]
    public void SelectCurrentItem(int index) => m_serverItemList.ElementAtOrDefault(index)?.OnClickItem();

    public void OnClickClose() => OnClickCallback?.Invoke();

    public void DisableRectOnChild() => m_isEnableRectOnChild = false;

    /// <summary>Once, when the rows have their places: the list opens where the current one is seen.</summary>
    protected override void LateFrame()
    {
        // Turning itself off is what makes this run once.
        Enabled = false;
        _window.Focus.First?.Get<ZQUIKeyNavigation>()?.ScrollInView();
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ServerListControl(root)));
}
