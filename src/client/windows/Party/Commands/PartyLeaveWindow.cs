using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The player leaves the party, with a word of farewell to the others.</summary>
public sealed class PartyLeaveWindow : SimpleMessageListWindow
{
    public const string Path = "Party/PartyLeaveWindow";

    private PartyLeaveWindow(Node root) : base(root, Texts.PARTY_LEAVE_TITLE, "sign_leave", Texts.PARTY_LEAVE_HINT)
    {
        Window.HasBack = true;
        m_messages.AddRange([nameof(Texts.PARTY_FAREWELL_THANKS), nameof(Texts.PARTY_FAREWELL_FUN), nameof(Texts.PARTY_FAREWELL_AGAIN),
            nameof(Texts.PARTY_FAREWELL_REST)]);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyLeaveWindow(root)));

    protected override void OnClickedItem(int row)
    {
        base.OnClickedItem(row);
        if (!Game.isPartyMember(Game.m_myCharacterId))
        {
            PressClose();
            return;
        }
        PartyCommand.Say(m_messages[row]);
        PartyCommand.SendLeave(); // its notice takes the place of this window
    }
}
