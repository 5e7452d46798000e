/*
 * Steps through party members and makes one the player's choice, or returns an id for a skill's
 * target. The two selecting methods sort what ShownMembers yields, pick a place and pass it to
 * ChooseMember, which stores that place and sets the selection. The skill variant builds its own
 * list and selects nothing.
 */
namespace gameMainParts;

/// <summary>Steps through the members of the party.</summary>
public sealed partial class TargetSelect
{
    /// <summary>The place of the member chosen last; -1 for none.</summary>
    private int m_nPT_CurrIndex_Sel = -1;

    public bool selectPartyMemberCheck() => ShownMembers().Count > 0;

    /// <summary>By distance.</summary>
    [Spare]
    public void selectPartyMember(int dir)
    {
        List<int> ids = [.. ShownMembers().OrderBy(static member => (int)member.Position.getDistance(Game.m_myPos)).Select(static member => member.Id)];
        // The saved place may be older than the list, so the sum is wrapped once and then checked.
        // With 4 members, place 3 and dir 1 give 4, which wraps to 0; no place and dir -1 give -1,
        // which wraps to 3. If 3 members are left, place 6 and dir 1 give 7, then 4, which is
        // still outside and becomes 0.
        int index = m_nPT_CurrIndex_Sel >= 0 ? m_nPT_CurrIndex_Sel + dir : dir >= 1 ? 0 : -1;
        index += index < 0 ? ids.Count : index >= ids.Count ? -ids.Count : 0;
        ChooseMember(ids, index >= 0 && index < ids.Count ? index : 0);
    }

    public void selectPartyMemberByView(int dir)
    {
        List<int> ids = [.. ShownMembers().OrderBy(static member => ScreenOrder(member.Position)).Select(static member => member.Id)];
        // Starts from the selected player instead of the saved place; a target outside the list
        // counts as -1 and enters at an end.
        ChooseMember(ids, StepIndex(Game.m_nowTargetGroup == Players ? ids.IndexOf(Game.m_nowTargetId) : -1, dir, ids.Count));
    }

    /// <summary>For the choice of a skill's target: the own character, then the members that are in the world, in the party's order.</summary>
    /// <returns>A character id.</returns>
    public int selectNextPartyTarget(int nowGroupId, int nowCharacterId, int dir, int[]? resultCandidateNum)
    {
        int me = Game.m_myCharacterId;
        List<int> ids = [me];
        if (nowGroupId == Players && Game.isPartyMember(nowCharacterId) && Game.availablePartyMemberIdList)
        {
            ids.AddRange(Game.partyMemberIdList.Where(id => id != me && Objects.getObject(Players, id) is not null));
        }
        resultCandidateNum?[0] = ids.Count;
        int now = ids.IndexOf(nowCharacterId);
        return now < 0 ? me : ids[StepIndex(now, Math.Sign(dir), ids.Count)];
    }

    /// <summary>
    /// The call fills both arrays by index, so they are as long as the party, and the filter then
    /// drops slots whose id is no member.
    /// </summary>
    private static List<(int Id, Vector3D Position)> ShownMembers()
    {
        if (!Game.availablePartyMemberIdList)
        {
            return [];
        }
        int[] party = [.. Game.partyMemberIdList], ids = new int[party.Length];
        Vector3D[] positions = Array.ConvertAll(ids, static _ => new Vector3D());
        Objects.GetNextPartyMemberSelect(Game.m_myCharacterId, party, ids, positions);
        return [.. ids.Zip(positions).Where(static member => Game.isPartyMember(member.First))];
    }

    private void ChooseMember(List<int> ids, int index)
    {
        if (ids.Count > 0)
        {
            m_nPT_CurrIndex_Sel = index;
            Objects.setSelect(Players, ids[index], userSelect: true);
            return;
        }
        bool inParty = Game.availablePartyMemberIdList;
        // An empty list within a party keeps the saved place for later steps; without a party it
        // is forgotten.
        m_nPT_CurrIndex_Sel = inParty ? m_nPT_CurrIndex_Sel : -1;
        Choose(null);
        TellWhenNothingSelected(inParty ? Texts.MES_INDEX_SP_31405 : Texts.MES_INDEX_SP_31406);
    }
}
