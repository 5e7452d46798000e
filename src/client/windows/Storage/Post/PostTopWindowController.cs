/*
 * Puts up a menu with two choices and hands each tap to the CPostWindow that opened it. Register
 * stores a builder under Path when the module loads, and OpenTopMenu has to run on the built
 * window first, because until then there is no owner and a tap on a choice does nothing. Closing
 * goes the other way: the window shuts itself, then tells the owner to close its layer.
 */
using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>What a post office offers: what lies there for the player, and more room for it.</summary>
public sealed class PostTopWindowController : WindowBase_1
{
    public const string Path = "Post/PostTopWindow";

    private readonly StorageTopMenu m_topMenu;
    private CPostWindow? m_owner;

    private PostTopWindowController(Node root)
    {
        root.GetOrAdd<Panel>();
        m_topMenu = new(root, Texts.POST_TITLE, "glyph_email");
        m_topMenu.AddChoice("Storage", Texts.STORAGE_OPEN, "glyph_treasure-chest", TapStorage);
        m_topMenu.AddChoice("Expand", Texts.STORAGE_MORE_ROOM, "glyph_plus", TapExpand);
        m_topMenu.BackButton.OnClick.Add(TapTopMenuBack);
    }

    public enum StorageState
    {
        Init, TopMenu, Error
    }

    public bool IsOpen { get; private set; }

    public void OpenTopMenu(CPostWindow owner)
    {
        (m_owner, IsOpen) = (owner, true);
        m_topMenu.Show();
    }

    public void TapStorage() => m_owner?.OpenPostalStorage();

    public void TapExpand() => m_owner?.OpenBuyPostalStorageSlot();

    /// <summary>Nothing happens while the menu still opens.</summary>
    public void TapTopMenuBack()
    {
        if (m_topMenu.IsFullyShown)
        {
            Close();
        }
    }

    /// <summary>Ends the window's logic too.</summary>
    public override void Close()
    {
        if (IsOpen)
        {
            // Cleared before the two calls below, so a Close that comes back through the owner's
            // closeLayer stops at the check above.
            IsOpen = false;
            base.Close();
            m_owner?.closeLayer();
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PostTopWindowController(root)));
}
