namespace gameMainParts;

/// <summary>The node below which the name boards of all characters hang. Where names would lie over one another, the nearest stays.</summary>
public sealed class CharacterNameBBList : Behaviour
{
    /// <summary>Between the usual floating numbers and those that are brought to the front.</summary>
    public const int PanelDepth = 4;

    private readonly Dictionary<(int Group, int Id), CharacterNameBB> _boards = [];
    private readonly List<CharacterNameBB> _named = [];
    private readonly List<RectF> _taken = [];

    /// <returns>False when the two numbers name no character.</returns>
    public bool AddCharacterNameBB(int groupId, int id, bool enableAttackTo, string characterName, string characterTitle, string characterGuildName,
        string characterGuildIconUrl, bool isShowFixedSize)
    {
        if (groupId < 1 || id == 0)
        {
            return false;
        }
        if (!IsExists(groupId, id))
        {
            Node node = Node.Add("Board");
            CharacterNameBB board = _boards[(groupId, id)] = node.Add(new CharacterNameBB(node));
            board.setCharacterId(groupId, id);
            board.CharacterName = characterName;
            board.CharacterTitle = characterTitle;
            board.CharacterGuildName = characterGuildName;
            board.CharacterGuildIconUrl = characterGuildIconUrl;
            board.IsShowFixedSize = isShowFixedSize;
            node.Name = $"{board.CharacterName} {groupId}_{id}";
        }
        return true;
    }

    public CharacterNameBB? GetCharacterNameBB(int groupId, int id) => _boards.GetValueOrDefault((groupId, id));

    public bool IsExists(int groupId, int id) => _boards.ContainsKey((groupId, id));

    public void GetCharacterNameBBList(List<CharacterNameBB> result)
    {
        result.Clear();
        foreach (CharacterNameBB board in _boards.Values)
        {
            if (board.Node.Active)
            {
                result.Add(board);
            }
        }
    }

    /// <returns>Whose name lies under a pixel; null for nobody's.</returns>
    public CharacterNameBB? NameAt(Vector2 pixel) =>
        _named.Find(board => board.Live() && board.IsNameRead && board.NameRoom() is { } room && room.Contains(pixel.X, pixel.Y));

    public bool RemoveCharacterNameBB(int groupId, int id)
    {
        bool found = _boards.Remove((groupId, id), out CharacterNameBB? board);
        Scene.Destroy(board?.Node);
        return found;
    }

    public void ClearList()
    {
        _boards.Clear();
        ZQUITools.DestroyAllChild(Node, forceImmediate: false);
    }

    protected override void Created() => Node.Panel(PanelDepth);

    /// <summary>The player's own gauges have no ground, so no name may lie behind them.</summary>
    protected override void LateFrame()
    {
        _named.Clear();
        _taken.Clear();
        foreach (CharacterNameBB board in _boards.Values)
        {
            if (board is { IsRendered: true, IsNameGroupShown: true, Node.Active: true })
            {
                _named.Add(board);
            }
        }
        _named.Sort(static (a, b) => a.Precedence.CompareTo(b.Precedence));
        if (MainScreen.Instance?.OwnStateRoom is { } gauges)
        {
            _taken.Add(gauges);
        }
        foreach (CharacterNameBB board in _named)
        {
            if (board.NameRoom() is not { } room)
            {
                continue;
            }
            bool hasRoom = true;
            foreach (RectF taken in _taken)
            {
                hasRoom &= !room.Touches(taken);
            }
            board.FadeNames(hasRoom);
            if (hasRoom)
            {
                _taken.Add(room);
            }
        }
    }
}
