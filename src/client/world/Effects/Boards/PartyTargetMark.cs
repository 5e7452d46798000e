namespace gameMainParts;

/// <summary>"[P1]" to "[P4]" on a monster's board: that member of the party fights it. It goes by itself when that ends.</summary>
public sealed class PartyTargetMark(Label label) : Behaviour
{
    /// <summary>By member. They are pale while the monster is not the player's own target.</summary>
    private static readonly Colour[] m_activeColorTbl = [Tones.Info, Tones.Yes, Tones.Reward, Tones.Danger];
    private static readonly Colour[] m_deactiveColorTbl = [.. m_activeColorTbl.Select(static colour => Colour.Mix(colour, Tones.Disabled, 0.5f))];

    private readonly Label m_label = label;
    private int m_targetCharacterGroupId, m_targetCharacterId;

    /// <summary>From 1.</summary>
    public int PartyMemberNo
    {
        get;
        set
        {
            field = value;
            m_label.Text = $"[P{value}]";
            Node.LocalPosition = Node.LocalPosition with { X = m_label.PrintedSize.X * (value - 2.5f) }; // four side by side, around the middle
        }
    }

    public int PartyCharacterId { get; private set; }

    public static PartyTargetMark Create(Node parent, int depth)
    {
        Label label = parent.Text(nameof(PartyTargetMark), "", TextStyle.Tiny, Tones.OnInk.Main, depth: depth).Outlined();
        label.UseCodes = false;
        return label.Node.Add(new PartyTargetMark(label));
    }

    public void Init(int partyMemberNo, int partyCharacterId, int targetGroupId, int targetId)
    {
        PartyCharacterId = partyCharacterId;
        (m_targetCharacterGroupId, m_targetCharacterId) = (targetGroupId, targetId);
        PartyMemberNo = partyMemberNo;
    }

    protected override void Frame()
    {
        (int, int) target = (m_targetCharacterGroupId, m_targetCharacterId);
        if (Game.getPartyMemberNo(PartyCharacterId) is not (> 0 and var number)
            || Objects.getObject(GameDataSet.OBJECT_GROUP_PC, PartyCharacterId) is not { } member
            || (member.m_targetGroupId, member.m_targetCharacterId) != target)
        {
            Scene.Destroy(Node);
            return;
        }
        if (number != PartyMemberNo)
        {
            PartyMemberNo = number;
        }
        Colour[] colours = (Game.m_nowTargetGroup, Game.m_nowTargetId) == target ? m_activeColorTbl : m_deactiveColorTbl;
        if (number <= colours.Length)
        {
            m_label.Colour = colours[number - 1];
        }
    }
}
