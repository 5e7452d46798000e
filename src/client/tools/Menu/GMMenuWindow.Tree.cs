namespace yxMobile;

/// <summary>The tree of the entries, and the way through it.</summary>
public sealed partial class GMMenuWindow
{
    /// <summary>Entries of game masters have the numbers 0x20000 to 0x2FFFF.</summary>
    private const int NumbersOfGameMasters = 2;

    /// <summary>The first node of each key.</summary>
    private readonly Dictionary<string, MenuDataTreeNode> m_nodeMap = [];

    private MenuDataTreeNode? m_currentNode, m_rootNode;

    /// <summary>Deeper levels stay empty. The limit also ends a circle of entries.</summary>
    public int m_menuMaxDepth { get; set; } = 5;

    public static string GetUniqueKey(GameMenu.MenuData data) => GetUniqueKey(data.id, data.rootId);

    public static string GetUniqueKey(int menuId, int rootId) => $"{menuId:x8}_{rootId:x8}";

    public void CreateNodeMap(int rootId, GameMenu.MenuData[]? menuData)
    {
        if (menuData is not { Length: > 0 })
        {
            return;
        }
        m_rootNode = new(Array.Find(menuData, entry => entry.id == rootId));
        List<MenuDataTreeNode> nodes = [];
        foreach (GameMenu.MenuData entry in menuData)
        {
            bool isForGameMasters = (entry.modeFilter & (GameMenu.MenuData.ForDevelopers | GameMenu.MenuData.ForGameMasters)) != 0;
            if (isForGameMasters && entry.id >> 16 == NumbersOfGameMasters && entry.id != rootId && entry.rootId >> 16 == NumbersOfGameMasters)
            {
                var node = new MenuDataTreeNode(entry);
                nodes.Add(node);
                m_nodeMap.TryAdd(GetUniqueKey(entry), node);
            }
        }
        LinkNode(0, m_rootNode, nodes);
        m_currentNode = m_rootNode;
    }

    /// <summary>Finds the children of a node, then theirs.</summary>
    public void LinkNode(int depth, MenuDataTreeNode root, List<MenuDataTreeNode> nodeList)
    {
        if (++depth > m_menuMaxDepth || root.data is not { } parent)
        {
            return;
        }
        foreach (MenuDataTreeNode node in nodeList)
        {
            if (node.data!.id != parent.id && node.data.rootId == parent.id)
            {
                node.root = root;
                if (!root.children.Contains(node))
                {
                    root.children.Add(node);
                }
            }
        }
        foreach (MenuDataTreeNode child in root.children)
        {
            LinkNode(depth, child, nodeList);
        }
    }

    public void NextMenu(GameMenu.MenuData data)
    {
        m_currentNode = m_nodeMap.GetValueOrDefault(GetUniqueKey(data));
        UpdateList();
    }

    /// <returns>False on the first level.</returns>
    public bool PrevMenu()
    {
        if (m_currentNode?.root is not { } parent)
        {
            return false;
        }
        m_currentNode = parent;
        if (m_titleStack.Count > 1)
        {
            m_titleStack.Pop();
            UpdateTitle();
        }
        UpdateList();
        return true;
    }

    /// <param name="data">Null for a root that is no entry.</param>
    public sealed class MenuDataTreeNode(GameMenu.MenuData? data)
    {
        public readonly GameMenu.MenuData? data = data;
        public readonly List<MenuDataTreeNode> children = [];

        /// <summary>The parent.</summary>
        public MenuDataTreeNode? root;

        public GameMenu.MenuData[] GetMenu() => [.. children.Select(static child => child.data!)];
    }
}
