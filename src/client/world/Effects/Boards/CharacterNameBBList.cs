/*
 * Owns the boards and finds them by group and id. Each board sits on a child node of its own and
 * is entered in _boards; adding, removing and clearing change both, so a board must not be
 * destroyed behind the list's back. Other code fetches a board here and then sets its properties
 * directly. NameAt answers clicks by asking each board for its rectangle and rank.
 */
namespace gameMainParts;

/// <summary>The node below which the name boards of all characters hang.</summary>
public sealed class CharacterNameBBList : Component
{
    /// <summary>Between the usual floating numbers and those that are brought to the front.</summary>
    public const int PanelDepth = 4;

    private readonly Dictionary<(int Group, int Id), CharacterNameBB> _boards = [];

    /// <returns>False when the two numbers name no character.</returns>
    public bool AddCharacterNameBB(int groupId, int id, bool enableAttackTo, string characterName, string characterTitle, string characterGuildName,
        string characterGuildIconUrl, bool isShowFixedSize)
    {
        if (groupId < 1 || id == 0)
        {
            return false;
        }
        // For a character that already has a board, the texts passed in are ignored and the result
        // is still true; changes go through GetCharacterNameBB.
        if (!IsExists(groupId, id))
        {
            Node node = Node.Add("Board");
            CharacterNameBB board = _boards[(groupId, id)] = node.Add(new CharacterNameBB(node));
            // Needed before the first SetHpBar, which picks the bar's colour by group only once,
            // when it makes the bar.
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
        // The caller's list is emptied and refilled, so it can be reused.
        result.Clear();
        foreach (CharacterNameBB board in _boards.Values)
        {
            if (board.Node.Active)
            {
                result.Add(board);
            }
        }
    }

    /// <returns>Whose name lies under a pixel, of several the nearest; null for nobody's.</returns>
    public CharacterNameBB? NameAt(Vector2 pixel)
    {
        CharacterNameBB? nearest = null;
        foreach (CharacterNameBB board in _boards.Values)
        {
            // With no nearest yet, the comparison with null is false and its negation lets the
            // first board in; a plain "less than" would never accept one. Of equal ranks the first
            // found stays.
            if (board.NameRoom() is { } room && room.Contains(pixel.X, pixel.Y) && !(board.Rank >= nearest?.Rank))
            {
                nearest = board;
            }
        }
        return nearest;
    }

    public bool RemoveCharacterNameBB(int groupId, int id)
    {
        // An unknown character leaves board null and gives false.
        bool found = _boards.Remove((groupId, id), out CharacterNameBB? board);
        Scene.Destroy(board?.Node);
        return found;
    }

    public void ClearList()
    {
        // Lookups find nothing from here on, even if the nodes last a little longer.
        _boards.Clear();
        ZQUITools.DestroyAllChild(Node, forceImmediate: false);
    }

    protected override void Created() => Node.Panel(PanelDepth);
}
