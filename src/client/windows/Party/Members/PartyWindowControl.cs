using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The members of the player's party. A click on one opens the status.</summary>
public sealed class PartyWindowControl : WindowView
{
    public const string Path = "Party/PartyWindow";

    private const int CardWidth = 544, CardHeight = 246;

    private readonly PartyMemberGrid _grid;

    private PartyWindowControl(Node root) : base(root.Window(Texts.PARTY_TITLE, WindowSize.Large, "sign_party")) =>
        _grid = new(Window.Body, CardWidth, CardHeight, showsWarp: false, OnClickMember);

    /// <summary>Gets the character's id.</summary>
    public event Action<int>? MemberClicked;

    /// <summary>The own character comes first, the others in the party's order.</summary>
    public void Show(PartyMemberData[] members)
    {
        _grid.SetMemberNum(members.Length);
        int place = 1;
        foreach (PartyMemberData member in members)
        {
            _grid.SetMemberStatus(member.m_characterId == Game.m_myCharacterId ? 0 : place++, PartyMemberCard.Of(member, Game.m_zoneId));
        }
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyWindowControl(root)));

    private void OnClickMember(int characterId) => MemberClicked?.Invoke(characterId);
}
