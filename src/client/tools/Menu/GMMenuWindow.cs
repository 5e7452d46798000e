using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The commands of game masters: one level of their tree at a time. An entry without a command opens its children.</summary>
public sealed partial class GMMenuWindow : WindowView
{
    public const string Path = "prefabs/orvLUMO/GM/GMMenuWindow";

    private const string LostRight = "Error";

    private readonly ItemList<GameMenu.MenuData> m_list;
    private readonly Label m_optionLabel;

    /// <summary>What the title is made of, the first piece at the end.</summary>
    private readonly Stack<string> m_titleStack = [];

    private string m_defaultMenuText = "";
    private Action? m_onClose;

    /// <summary>What the option line describes. Rows are used again for other entries.</summary>
    private GameMenu.MenuData? _described;

    private GMMenuWindow(Node root) : base(root.Window(Texts.GM_MENU_TITLE, WindowSize.Medium))
    {
        m_list = Window.Body.List<GameMenu.MenuData>("Commands", static row => row.Node.Add(new GMMenuListItem(row)).SetData, Sizes.ShortRow);
        m_list.EmptyText = Texts.GM_MENU_EMPTY;
        m_list.Picked += OnClickedItem;
        Window.HasBack = true;
        m_optionLabel = Window.Footer.Text("Option", "", TextStyle.Small);
    }

    /// <param name="menuData">The entries that the player's right allows.</param>
    /// <param name="menuId">The entry whose children it shows first.</param>
    /// <param name="onBack">Back from the first level; the window is closed then, without <paramref name="onClose"/>.</param>
    /// <returns>Null without the right; then <paramref name="onClose"/> was called.</returns>
    public static GMMenuWindow? CreateWindow(MultiKeyInput multiKeyInput, GameMenu.MenuData[] menuData, int menuId, Action? onBack, Action? onClose)
    {
        if (!Game.isEnableGMMenu)
        {
            onClose?.Invoke();
            return null;
        }
        Node? root = ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(true), ZQResources.Load<Template>(Path), once: true, addDepth: Sizes.WindowDepth);
        if (root?.Get<GMMenuWindow>() is not { } window)
        {
            return null;
        }
        window.CreateNodeMap(menuId, menuData);
        window.AddListeners(onBack, onClose);
        window.InitMenuTitle();
        window.UpdateList();
        return window;
    }

    public void AddListeners(Action? onBack, Action? onClose)
    {
        m_onClose = onClose;
        Window.OnBack.Set(() => OnBack(onBack));
        Window.OnClose.Set(Close);
    }

    public void InitMenuTitle()
    {
        m_defaultMenuText = Window.Title!.Text;
        ResetMenuTitle();
    }

    public void ResetMenuTitle()
    {
        m_titleStack.Clear();
        UpdateTitle(m_defaultMenuText);
    }

    public void UpdateTitle() => Window.Title!.Text = string.Concat(m_titleStack.Reverse());

    public void UpdateTitle(string subTitle)
    {
        m_titleStack.Push(subTitle);
        UpdateTitle();
    }

    /// <summary>Shows the children of the current node.</summary>
    public void UpdateList()
    {
        m_list.Show(m_currentNode?.GetMenu() ?? []);
        m_list.Node.GetBelow<GMMenuListItem>()?.SetFocus();
    }

    /// <summary>Goes straight to an entry; an unknown one changes nothing.</summary>
    [Spare]
    public void UpdateList(int menuId, int rootId)
    {
        if (m_nodeMap.TryGetValue(GetUniqueKey(menuId, rootId), out MenuDataTreeNode? node))
        {
            m_currentNode = node;
            ResetMenuTitle();
            UpdateList();
        }
    }

    public void OnBack(Action? callback)
    {
        if (!PrevMenu())
        {
            callback?.Invoke();
            Scene.Destroy(Node);
        }
    }

    public void Close()
    {
        if (this.Live())
        {
            m_onClose?.Invoke();
            Scene.Destroy(Node);
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new GMMenuWindow(root)));

    protected override void Frame()
    {
        UpdateOptionLabel();
        if (!Game.isEnableGMMenu)
        {
            Window.Title!.Text = LostRight;
            Window.OnClose.Run();
        }
    }

    private void OnClickedItem(GameMenu.MenuData entry)
    {
        m_list.Chosen = -1;
        if (entry.execId == GMMenuListItem.Submenu)
        {
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
            UpdateTitle("/" + entry.name);
            NextMenu(entry);
            return;
        }
        Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Decide);
        MainGame.gestureMenuExec(entry.execId, entry.execParam, entry.execName);
        Close();
    }

    /// <summary>Describes the row under the mouse or the keys.</summary>
    private void UpdateOptionLabel()
    {
        if (EventCamera.Hovered is not { } hovered || !hovered.Live() || !hovered.Active)
        {
            return;
        }
        GMMenuListItem? row = hovered.GetAbove<GMMenuListItem>();
        if (row?.Data == _described)
        {
            return;
        }
        _described = row?.Data;
        m_optionLabel.Text = row?.Data is { } entry ? Describe(entry, row.IsRequiredInputTextWindow) : "";
        m_optionLabel.Colour = row?.GetLabelColor() ?? Tones.OnInk.Main;
    }

    /// <summary>All of an entry in one line, for the log.</summary>
    [Spare]
    public static string Dump(int index, GameMenu.MenuData data) =>
        $"GM:{index} ID:{data.id} {data.name} RootID:{data.rootId} {data.modeFilter} {data.filterClass} {data.needLevel} "
        + $"ExecID:{data.execId} ExecParam:{data.execParam} {data.execName} {data.shortcut} {data.m_menuInfo}";

    internal static string Describe(GameMenu.MenuData entry, bool asksForText) =>
        $"0x{entry.id:x8} {(entry.execId == GMMenuListItem.Submenu ? "      -1" : entry.execId.ToString("D5"))} 0x{entry.execParam:x8} {(asksForText ? "Input" : "")}";
}
