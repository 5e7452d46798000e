using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>Says one of a few lines to the party. Some name what the player has selected.</summary>
public sealed class PartyFixedChatWindow : SimpleMessageListWindow
{
    public const string Path = "Party/PartyFixedChatWindow";

    private const string TargetMark = "<TARGET_NAME>";

    private PartyFixedChatWindow(Node root) : base(root, Texts.PARTY_CALLS_TITLE, "sign_calls")
    {
        Window.HasBack = true;
        m_messages.AddRange([nameof(Texts.PARTY_CALL_ATTACK), nameof(Texts.PARTY_CALL_HELP), nameof(Texts.PARTY_CALL_HEAL), nameof(Texts.PARTY_CALL_GATHER),
            nameof(Texts.PARTY_CALL_WAIT), nameof(Texts.PARTY_CALL_GO), nameof(Texts.PARTY_CALL_THANKS)]);
    }

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyFixedChatWindow(root)));

    protected override string OnUpdateItem(int row) => base.OnUpdateItem(row).Replace(TargetMark, Texts.PARTY_CALL_TARGET);

    protected override void OnClickedItem(int row)
    {
        base.OnClickedItem(row);
        if (Game.isPartyMember(Game.m_myCharacterId))
        {
            string? target = Objects.getSelect()?.m_name;
            PartyCommand.Say(m_messages[row].Replace(TargetMark, target ?? Texts.PARTY_CALL_TARGET));
        }
        PressClose();
    }
}
