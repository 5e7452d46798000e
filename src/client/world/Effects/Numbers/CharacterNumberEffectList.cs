/*
 * Keeps one panel for each character that has had a number, and hands the same one out again. The
 * dictionary and the child nodes change together: a holder is made on the first request and leaves
 * when its character is removed or the list is emptied.
 */
namespace gameMainParts;

/// <summary>The node below which every character's floating numbers hang.</summary>
public sealed class CharacterNumberEffectList : Component
{
    private readonly Dictionary<(int Group, int Id), CharacterNumberEffect> _holders = [];

    [Spare]
    public CharacterNumberEffect? GetCharacterNumberEffect(int characterGroupId, int characterId) =>
        _holders.GetValueOrDefault((characterGroupId, characterId));

    /// <returns>The character's holder, old or new; null when the two numbers name no character.</returns>
    public CharacterNumberEffect? AddCharacterNumberEffect(int characterGroupId, int characterId)
    {
        // The group must be above 0, while an id may be negative.
        if (characterGroupId <= 0 || characterId == 0)
        {
            return null;
        }
        if (!_holders.TryGetValue((characterGroupId, characterId), out CharacterNumberEffect? holder))
        {
            Node node = Node.Add($" {characterGroupId}_{characterId}");
            holder = _holders[(characterGroupId, characterId)] = node.Add(new CharacterNumberEffect(node.Panel(CharacterNumberEffect.PANEL_DEPTH_NORMAL)));
            holder.setCharacterId(characterGroupId);
        }
        return holder;
    }

    public bool RemoveCharacterNumberEffect(int characterGroupId, int characterId)
    {
        bool found = _holders.Remove((characterGroupId, characterId), out CharacterNumberEffect? holder);
        Scene.Destroy(holder?.Node);
        return found;
    }

    public void SetActiveAll(bool active) => Node.Active = active;

    public void ClearList()
    {
        // The holders must go with their nodes, or AddCharacterNumberEffect would return one whose
        // node is destroyed.
        _holders.Clear();
        ZQUITools.DestroyAllChild(Node, forceImmediate: false);
    }
}
