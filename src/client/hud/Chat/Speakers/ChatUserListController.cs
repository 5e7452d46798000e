/*
 * Shows a list of names in a window that closes when any row is picked. The view is built from the
 * template registered under Path. InitList then fills the list and sets the first row as the start
 * for the keys.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The names of those who have spoken. A click on one closes the window.</summary>
public sealed class ChatUserListController : WindowView
{
    public const string Path = "ChatLog/ChatUserListWindow";

    private const int RowHeight = 76 - Sizes.RowGap;

    private readonly ItemList<CMessageWindow.ChatUserData> m_vrWrapContent;

    private ChatUserListController(Node root) : base(root.Window(Texts.CHAT_USERS_TITLE, new(560, 600), "sign_chat"))
    {
        // The outer function builds a row once and returns the one that fills it, so the same row
        // element can take another user's name later.
        m_vrWrapContent = Window.Body.List<CMessageWindow.ChatUserData>("Users", static row =>
        {
            var element = new ChatUserListElement(row);
            return user => element.SetParam(user.name);
        }, RowHeight);
        m_vrWrapContent.EmptyText = Texts.CHAT_NO_SPEAKERS;
        m_vrWrapContent.Picked += _ => OnBtnClose();
    }

    public void InitList(List<CMessageWindow.ChatUserData> users)
    {
        // The rows have to be there before the focus is set, because the search below goes through
        // the row nodes.
        m_vrWrapContent.Show(users);
        SetFocusKeyNavigation(0);
    }

    /// <summary>Keys begin at the row of this entry.</summary>
    public void SetFocusKeyNavigation(int index)
    {
        List<ZQUIKeyNavigation> rows = [];
        m_vrWrapContent.Node.CollectBelow(rows);
        // Matches by the item index of the enclosing list item, not by the position in the
        // collected list. If no row matches, as in an empty list, First becomes null.
        Window.Focus.First = rows.Find(row => row.Node.GetAbove<ZQUIVrItem>()?.ItemIndex == index)?.Node;
    }

    public void OnBtnClose() => Window.OnClose.Run();

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new ChatUserListController(root)));
}
