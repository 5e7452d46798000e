namespace yxMobile;

/// <summary>The four places of a party, two by two.</summary>
internal sealed class PartyMemberGrid
{
    private const int MEMBER_MAX = 4, Columns = 2;

    private readonly PartyMemberElement[] m_partyMemberElements = new PartyMemberElement[MEMBER_MAX];

    /// <param name="showsWarp">Members of a recruitment tell whether they can warp.</param>
    /// <param name="clicked">Gets the character's id.</param>
    public PartyMemberGrid(Flow parent, int cardWidth, int cardHeight, bool showsWarp, Action<int> clicked)
    {
        Flow grid = parent.Grid(Columns, "Members", Sizes.Wide);
        for (int i = 0; i < MEMBER_MAX; i++)
        {
            m_partyMemberElements[i] = PartyMemberElement.Create(grid, $"Member{i}", cardWidth, cardHeight, showsWarp);
            m_partyMemberElements[i].onClickMemberCallback += clicked;
            m_partyMemberElements[i].SetEmptyInfo();
        }
    }

    /// <summary>Where keys come in.</summary>
    public Node First => m_partyMemberElements[0].Node;

    /// <summary>Free places take no keys, so the lowest members lead on to what stands below.</summary>
    public void LeadDownTo(Node below, int memberNum)
    {
        for (int i = 0; i < MEMBER_MAX; i++)
        {
            m_partyMemberElements[i].Node.Get<ZQUIKeyNavigation>()!.onDown = i + Columns < memberNum ? null : below;
        }
    }

    /// <summary>The places from there on are free.</summary>
    public void SetMemberNum(int memberNum)
    {
        for (int i = Math.Max(memberNum, 0); i < MEMBER_MAX; i++)
        {
            m_partyMemberElements[i].SetEmptyInfo();
        }
    }

    public void SetMemberStatus(int index, PartyMemberCard member)
    {
        if (index is >= 0 and < MEMBER_MAX)
        {
            m_partyMemberElements[index].SetPlayerData(member);
            m_partyMemberElements[index].SetCharaView(member);
        }
    }

    public void ReleaseViewModel() => Array.ForEach(m_partyMemberElements, static card => card.ReleaseViewModel());
}
