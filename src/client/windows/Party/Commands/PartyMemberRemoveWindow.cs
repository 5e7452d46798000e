using System.Runtime.CompilerServices;

namespace yxMobile;

/// <summary>The members whom the leader can send away. The list follows the party while it is open.</summary>
public sealed class PartyMemberRemoveWindow : SimpleMessageListWindow
{
    public const string Path = "Party/PartyMemberRemoveWindow";

    /// <summary>Of the rows, in their order.</summary>
    private readonly List<int> m_memberIdList = [];

    /// <summary>Null while nobody is chosen.</summary>
    private DialogWindow? m_confirmDialog;

    private PartyMemberRemoveWindow(Node root) : base(root, Texts.PARTY_REMOVE_TITLE, "sign_remove")
    {
        Window.HasBack = true;
        m_convertGameMsg = false;
        EmptyText = Texts.PARTY_REMOVE_NOBODY;
    }

    private static bool IsLeader => Game is { availablePartyMemberIdList: true, m_partyMemberInfo: not null, m_partyLeaderId: not 0 }
        && Game.m_partyLeaderId == Game.m_myCharacterId;

    [ModuleInitializer]
    internal static void Register() => Template.Add(Path, static root => root.Add(new PartyMemberRemoveWindow(root)));

    protected override void Started()
    {
        base.Started();
        ListMembers();
    }

    protected override void Frame()
    {
        if (m_memberIdList.Count == 0 ? IsLeader : !AllAreThere())
        {
            CloseQuestion();
            ListMembers();
        }
        base.Frame();
    }

    protected override void OnClickedItem(int row)
    {
        base.OnClickedItem(row);
        int id = m_memberIdList[row];
        m_confirmDialog = Popups.Open<DialogWindow>(m_popupRoot, DialogWindow.Path, Sizes.WindowDepth);
        m_confirmDialog.open(status => Answered(status, id), Texts.MES_INDEX_SP_01603.Replace("<TARGET_NAME>", ChatText.Name(m_messages[row])),
            Texts.MES_INDEX_DRAWLIB_03003, Texts.MES_INDEX_DRAWLIB_03002, defaultLeftButton: false, isLoading: false);
    }

    private void ListMembers()
    {
        m_messages.Clear();
        m_memberIdList.Clear();
        foreach (PlayerDataSet member in IsLeader ? Game.m_partyMemberInfo! : [])
        {
            if (member.GetCharacterID() != Game.m_myCharacterId)
            {
                m_messages.Add(ChatText.OneLine(member.GetName(), ChatText.LongestName));
                m_memberIdList.Add(member.GetCharacterID());
            }
        }
        ShowRows();
    }

    private bool AllAreThere()
    {
        foreach (int id in m_memberIdList)
        {
            if (Game.getPartyMemberInfo(id) is null)
            {
                return false;
            }
        }
        return true;
    }

    private void Answered(DialogWindow.Status status, int memberId)
    {
        CloseQuestion();
        if (status != DialogWindow.Status.ClickButtonLeft)
        {
            return;
        }
        if (IsLeader)
        {
            PartyCommand.SendRemove(memberId);
        }
        PressClose();
    }

    private void CloseQuestion()
    {
        ZQUITools.DestroyGameObject(m_confirmDialog);
        m_confirmDialog = null;
    }
}
